using Game.Battle.Core;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The button of the trap or of the medkit: a tap uses the item at once, so it is never selected.</summary>
public sealed class QuickItemButton : ItemButton
{
    readonly PressAnimation press = new(0.85f);

    public override void Click()
    {
        if (!IsEmpty) press.Play(Button);
        base.Click();
    }

    protected override void ShowItem(ItemDef def) => IconImage.Sprite = AssetsStorage.GetIconByDefId(def.Id);
}

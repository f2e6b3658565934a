using Game.Menu;
using Game.Ui;

namespace Game.Loadout;

/// <summary>Shows the size of the comparison set on the button that opens it, which takes two cards.</summary>
public sealed class CardComparisonButtonBehaviour(PlateButton button) : Component
{
    protected override void Started()
    {
        var set = MainMenuBehaviour.Instance!.SlotsCompare;
        SetValue(set.Count);
        set.CollectionChanged += (_, _) => SetValue(set.Count);
    }

    void SetValue(int count)
    {
        button.Text = $"{GetString("Compare")}: {count}".ToUpper();
        button.Interactable = count > 1;
    }
}

/*
 * Shows one gun as a button and emits that gun when clicked. Show may be called again for another
 * rank, and the stream then follows the new gun without a new subscription.
 */
using System.Reactive.Linq;
using Game.Battle.Core;
using Game.Menu;
using Game.Ui;

namespace Game.Progression;

/// <summary>One gun on a rank's panel.</summary>
public sealed class RankWeaponPanelBehaviour : Component
{
    ItemDef? item;

    public required PlateButton Button { get; init; }
    public required Image Image { get; init; }

    public bool IsInitialized => item != null;

    public IObservable<ItemDef> ClickListener =>
        Button.Clicked.Where(_ => IsInitialized).Do(_ => MenuSound.Play(Sound.ButtonClick)).Select(_ => item!);

    /// <summary>Without a gun the slot is hidden.</summary>
    public void Show(ItemDef? gun)
    {
        item = gun;
        // Set before the null check, so that a slot which held a gun disappears when the next rank
        // has fewer.
        Button.Active = IsInitialized;
        if (gun == null) return;
        Button.Name = $"Gun {gun.RootId}";
        Button.Look = Style.Of(GameMeta.GetRarity(gun.Id));
        Image.Sprite = MenuItemStorageBehaviour.GetWeaponIcon(gun.RootId);
    }
}

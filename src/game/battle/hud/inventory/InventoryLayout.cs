using System.Reactive.Subjects;
using Game.Actors;
using Game.Battle.Core;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The inventory bar: two guns, the grenade, the trap and the medkit, and beside them the crafting button.</summary>
public sealed class InventoryLayout : ViewBehaviour
{
    readonly Subject<DollSlotType> clickSubject = new();
    readonly OrderedDictionary<DollSlotType, ItemButton> itemButtons = [];

    public required Template<Element> SlotItemButtonTemplate { get; init; }
    public required Element WeaponsContainer { get; init; }
    public required QuickItemButton TrapButton { get; init; }
    public required QuickItemButton HealButton { get; init; }
    public required CraftingLayoutButton CraftingLayoutButton { get; init; }

    /// <summary>The slot of a tapped button that holds something.</summary>
    public IObservable<DollSlotType> ClickListener => clickSubject;

    /// <summary>Whether the buttons show their counters.</summary>
    public bool IsNoticeTextActive { get; set; } = true;

    public static bool IsSlotButton(DollSlotType slot) => slot is DollSlotType.Gun1 or DollSlotType.Gun2;

    /// <summary>The button of a slot; none before <see cref="Construct"/>.</summary>
    public ItemButton? GetButton(DollSlotType slot) => itemButtons.GetValueOrDefault(slot);

    public void Construct()
    {
        AddSlotButton(DollSlotType.Grenade, GameAction.Grenade);
        AddSlotButton(DollSlotType.Gun2, GameAction.Gun2);
        AddSlotButton(DollSlotType.Gun1, GameAction.Gun1);
        AddButton(DollSlotType.Trap, TrapButton);
        AddButton(DollSlotType.MedKit, HealButton);
    }

    public void UpdateLayout(Player player)
    {
        foreach (var (slot, button) in itemButtons)
        {
            if (player.GetItem(slot) is { } item) button.SetData(player, item, player.ActiveWeaponId == item.Id, IsNoticeTextActive);
            else button.ClearData();
        }
    }

    /// <summary>Refreshes only the counters, as after a shot.</summary>
    public void UpdateText(Player player)
    {
        foreach (var (slot, button) in itemButtons)
            if (player.GetItem(slot) is { } item) button.UpdateNoticeText(player, item);
    }

    /// <summary>Taps the gun that is not in hand. It does nothing unless the player has two guns and holds one of them.</summary>
    public void SwitchToNextSlot()
    {
        var guns = itemButtons.Where(entry => IsSlotButton(entry.Key) && !entry.Value.IsEmpty).Select(entry => entry.Value).ToList();
        var selected = guns.FindIndex(gun => gun.IsSelected);
        if (guns.Count >= 2 && selected >= 0) guns[(selected + 1) % guns.Count].Click();
    }

    public void SetInteractable(bool value) => SetState(value, value ? 1 : 0.5f);

    public void SetActive(bool value) => SetState(value, value ? 1 : 0);

    void SetState(bool takesTouches, float opacity)
    {
        View.Opacity = opacity;
        View.Interactable = View.BlocksTouches = takesTouches;
    }

    void AddSlotButton(DollSlotType slot, GameAction key)
    {
        var view = SlotItemButtonTemplate.Clone(WeaponsContainer);
        view.ToFirst();
        var button = view.Get<SlotItemButton>()!;
        button.Root.Children.Add(new KeyCap(key) { Y = -8 });
        AddButton(slot, button);
    }

    void AddButton(DollSlotType slot, ItemButton button)
    {
        button.Construct(slot, clickSubject.OnNext);
        itemButtons.Add(slot, button);
    }
}

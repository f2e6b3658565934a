using System.Numerics;
using Game.Actors;
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Ui;
using GameEngine;

namespace Workbench.Scripted;

/// <summary>How the scripted player gets equipped: which item is worth a walk, taking it from the loot panel, and crafting.</summary>
sealed class Looting(HiveUiBehaviour hud, Hands hands)
{
    /// <summary>An item that has not been reached in this time is given up, also if the player turned to others in between.</summary>
    const float ItemPatience = 12;

    const float KeyPause = 0.5f;

    readonly Dictionary<int, double> secondsSpent = [];
    (Item Item, Vector3 Position)? goal;
    double lookedAt, nextKeyAt;
    bool hasCrafted;

    Player Me => hud.LocalRenderPlayer!.Player!;

    public static bool IsArmed(Player player) => player.GetNextWeaponWithBullets() != null;

    /// <summary>Where the best item in sight lies, among those for which the filter holds.</summary>
    public Vector3? FindItem(Vector3 from, Func<Vector3, bool> isWelcome)
    {
        if (goal is { } old) secondsSpent[old.Item.Id] = secondsSpent.GetValueOrDefault(old.Item.Id) + Clock.Seconds - lookedAt;
        lookedAt = Clock.Seconds;
        var best = Eyes.Loot()
            .Where(loot => WorthOf(loot.Item) > 0 && !IsGivenUp(loot.Item) && isWelcome(loot.Position))
            .OrderBy(loot => Vector3.Distance(from, loot.Position) / WorthOf(loot.Item))
            .FirstOrDefault();
        // An item that has just left the window is remembered until the player stands where it lay.
        if (best.Item == null && goal is { } known && !IsGivenUp(known.Item) && !Eyes.Sees(known.Position)) return known.Position;
        goal = best.Item == null ? null : best;
        return goal?.Position;
    }

    /// <summary>Takes a wanted item from the loot panel: the first row by its key, a lower one with the mouse.</summary>
    /// <returns>Whether the player is busy with that.</returns>
    public bool TakeFromPanel()
    {
        if (!hud.DropBoxLayout.IsOpened) return false;
        var rows = hud.DropBoxLayout.Rows;
        var row = rows.FirstOrDefault(row => row.Item is { } item && WorthOf(item) > 0 && !IsGivenUp(item));
        if (row == null || row != rows[0] && !row.LayoutButton.IsReachable) return false;
        if (Clock.Seconds < nextKeyAt) return true;
        if (row == rows[0]) Press(GameAction.TakeLoot);
        else if (hands.ClickAt(row.LayoutButton)) nextKeyAt = Clock.Seconds + KeyPause;
        return true;
    }

    /// <summary>Crafts what the player lacks: from the notice if that shows, else from the panel.</summary>
    /// <returns>Whether the player is busy with that.</returns>
    public bool Craft()
    {
        hasCrafted |= hud.AssembleViewBehaviour.ProgressSlider.Value > 0.9f;
        var panel = hud.CraftingLayout;
        var guns = panel.WeaponsContent.GetAllInChildren<WeaponAssembleButton>();
        var row = LacksGun ? guns.FirstOrDefault(gun => gun.Available)?.ActionButton
            : LacksMedkit && panel.MedkitButton.Available ? panel.MedkitButton.Button
            : null;
        if (row == null) return false;
        if (Clock.Seconds < nextKeyAt) return true;
        if (LacksGun && hud.CraftNotifyButton.IsOpened) Press(GameAction.CraftOffered);
        else if (!panel.IsOpened) Press(GameAction.Crafting);
        else if (hands.ClickAt(row)) nextKeyAt = Clock.Seconds + KeyPause;
        return true;
    }

    /// <summary>Brings the stronger loaded gun into the hand; before a pick-up, the weaker one, which it will replace.</summary>
    public void ChooseGun(bool isAboutToTakeOne)
    {
        var guns = Me.DollGuns().OrderBy(gun => PowerOf(gun.Item)).ToList();
        if (guns.Count == 0 || Clock.Seconds < nextKeyAt) return;
        var wanted = isAboutToTakeOne ? guns[0] : guns[^1];
        if (Me.ActiveWeapon() is { } held && held.IsGun() && PowerOf(held) == PowerOf(wanted.Item)) return;
        Press(wanted.SlotType == DollSlotType.Gun1 ? GameAction.Gun1 : GameAction.Gun2);
    }

    /// <summary>The item that the player is heading for is a gun, and it is nearly in reach.</summary>
    public bool IsNearGun(Vector3 position) => goal is { } loot && loot.Item.IsGun() && Vector3.Distance(position, loot.Position) < 8;

    bool LacksMedkit => !Me.HasMedKit(out _) && CraftingLayout.GetConsumableCount(ItemDef.MedKitDefId) > 0;

    /// <summary>Like any new player, it crafts its own gun once even if it has found a good one.</summary>
    bool LacksGun => !hasCrafted || !Me.DollGuns().Exists(gun => gun.Item.HasBullets() && GameMeta.GetItemDef(gun.Item)!.Level > 0);

    bool IsGivenUp(Item item) => secondsSpent.GetValueOrDefault(item.Id) > ItemPatience;

    static float PowerOf(Item gun) => gun.HasBullets() ? GameMeta.GetItemDef(gun)!.Dps() : 0;

    void Press(GameAction action)
    {
        hands.Tap(action);
        nextKeyAt = Clock.Seconds + KeyPause;
    }

    /// <summary>How far the player would walk for an item, compared with a piece of scrap; 0 for what is useless now.</summary>
    float WorthOf(Item item)
    {
        var (me, def) = (Me, GameMeta.GetItemDef(item)!);
        if (def.IsGun())
        {
            var guns = me.DollGuns();
            var weakest = guns.Count < 2 ? 0 : guns.Min(gun => PowerOf(gun.Item));
            return PowerOf(item) <= weakest * 1.2f ? 0 : IsArmed(me) ? 1.5f : 10;
        }
        if (def.IsResource()) return LacksGun || LacksMedkit ? 1 : 0;
        if (def.IsAmmo()) return !me.CanTakeAmmo() ? 0 : IsArmed(me) ? 1.5f : 10;
        if (def.IsArmor()) return me.Armor < me.MaxArmor() ? 1.5f : 0;
        if (def.IsFastMedkit()) return me.Health < me.MaxHealth() ? 2 : 0;
        return def.IsConsumable() ? 3 : def.IsThrowable() && me.CanTakeGrenade() ? 0.5f : 0;
    }
}

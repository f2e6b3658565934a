/*
 * Repairs a stored player in place, in one pass that reads the clock once. Null lists are filled
 * first, because later steps read them without a check. Ids that the definitions lack are dropped
 * or replaced, and times are capped with Math.Min, which leaves valid ones alone. The result must
 * be saved: a cap counted from now would otherwise move on with the clock at each load.
 */
using Game.Backend;
using Game.Meta;
using LocalBackend.Definitions;
using LocalBackend.Seasons;

namespace LocalBackend.Store;

/// <summary>
/// Brings a loaded or new player in line with today's definitions and today's clock. Endpoints can rely on the result: no
/// list is null, every id is known, and no stored time lies further ahead than its rule allows.
/// </summary>
sealed class PlayerUpgrade(GameDefinitions definitions, Func<long> unixMs)
{
    public void BringUpToDate(SavedPlayer saved)
    {
        var now = unixMs();
        FillLists(saved.Player);
        UpgradeSocial(saved, now);
        UpgradeLoadout(saved);
        UpgradeChests(saved, now);
        saved.Gifts.BringUpToDate(now);
        new SeasonCalendar(definitions, saved, now).BringUpToDate();
        saved.Shop.BringUpToDate(now);
        new Boosters(definitions, saved, now).BringUpToDate();
        if (saved.Match is { } match) match.ReadyAt = Math.Min(match.ReadyAt, now + definitions.Mode(match.Mode).SearchMs);
        // Rebuilt from the definitions: a building that is gone loses its entry, and a new one
        // starts producing now.
        saved.ProducingSince =
            definitions.Town.Buildings.ToDictionary(b => b.Id, b => Math.Min(now, saved.ProducingSince.GetValueOrDefault(b.Id, now)));
        new Wardrobe(definitions, saved.Player).TakeOffWhatMayNotBeWorn();
    }

    static void FillLists(Player player)
    {
        Fill(ref player.Skins);
        Fill(ref player.UsedOffers);
        Fill(ref player.Boxes);
        Fill(ref player.Gifts);
        Fill(ref player.Boosts);
        Fill(ref player.Statuses);
        Fill(ref player.Cards);
        Fill(ref player.ProgressRewards);
        Fill(ref player.SuperAbilities);
        Fill(ref player.ColoredBullets);

        static void Fill<T>(ref List<T>? list) => (list ??= []).RemoveAll(static entry => entry == null);
    }

    static void UpgradeSocial(SavedPlayer saved, long now)
    {
        // A week without a score yields a new WeekScore, so the points fall to 0 when the week
        // changes.
        saved.Player.OlympiadPoints = saved.ScoreIn(People.Week.At(now)).OlympiadPoints;
        saved.AskedToBeFriendsAt = Math.Min(saved.AskedToBeFriendsAt, now);
        saved.InvitedToPartyAt = Math.Min(saved.InvitedToPartyAt, now);
    }

    // Cards of a gun that is gone stay in the collection, where the client ignores them: the gun may come back.
    void UpgradeLoadout(SavedPlayer saved)
    {
        var (player, start) = (saved.Player, definitions.Player.StartsWith);
        var settings = player.Settings ??= new();
        settings.NewItems ??= [];
        // An unknown item leaves an empty slot, so the others keep their positions.
        settings.SlotTokens = [.. (settings.SlotTokens ?? start.Slots).Select(id => IsItem(id) ? id : RemotePrefs.EmptySlot)];

        var abilities = player.SuperAbilities!;
        // The starting ability is added only if this removal emptied the list.
        if (abilities.RemoveAll(id => !Array.Exists(definitions.Settings.SuperAbilities, a => a.Id == id)) > 0 && abilities.Count == 0)
            abilities.Add(start.Ability);
        saved.Consumables = definitions.Consumables.ToDictionary(c => c.Id, c => saved.Consumables.GetValueOrDefault(c.Id));

        bool IsItem(string id) => Array.Exists(definitions.Settings.Items, item => item.Id == id);
    }

    void UpgradeChests(SavedPlayer saved, long now)
    {
        // Entries of chests that the player no longer has are left behind.
        var readyAt = new Dictionary<string, long>();
        foreach (var chest in saved.Player.Boxes!)
        {
            // Comes before the cap, which looks up the unlocking time by this type.
            if (!IsChest(chest.BoxType)) chest.BoxType = definitions.Chests.Loop[0];
            // If a chest takes 3 hours and the clock is set back by 24, a time 26 hours ahead
            // becomes 3 hours ahead.
            if (saved.ChestsReadyAt.TryGetValue(chest.Id, out var ready))
                readyAt[chest.Id] = Math.Min(ready, now + definitions.Chest(chest.BoxType!).UnlocksInMs);
        }
        saved.ChestsReadyAt = readyAt;
        saved.Player.LastBoxTappedAt = Math.Min(saved.Player.LastBoxTappedAt, now);
        if (!IsChest(saved.ChestForAdvert)) saved.ChestForAdvert = null;

        bool IsChest(string? type) => Array.Exists(definitions.Chests.Chests, c => c.Type == type);
    }
}

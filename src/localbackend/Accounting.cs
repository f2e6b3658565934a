using Game.Backend;
using Game.Battle.Core;
using Game.Meta;
using Game.RequestModels;
using LocalBackend.Definitions;
using LocalBackend.Store;

namespace LocalBackend;

/// <summary>The rules for currencies, cards and loot that several endpoints share.</summary>
sealed partial class Accounting(GameDefinitions definitions, Func<long> unixMs)
{
    const string Common = "common";

    public long Now => unixMs();

    /// <summary>Builds a reply with the complete player, because the client's updates copy whatever they find.</summary>
    public T Reply<T>(SavedPlayer saved) where T : AuthResult, new()
    {
        var player = saved.Player;
        player.Level = definitions.LevelAt(player.Experience);
        player.Health = definitions.HealthAt(player.Level);
        player.ProgressRewards = [.. PendingLevels(saved).Select(level => new ProgressReward { Index = level })];
        player.UpdatedAt = Now;
        player.NextBox = definitions.Chests.Loop[player.BoxLoopNo % definitions.Chests.Loop.Length];
        player.Equipments =
        [
            .. definitions.Consumables.Select(c => new RootFormula(c) { Count = saved.Consumables.GetValueOrDefault(c.Id) }),
        ];
        // A card changes its id with its level; the slot goes on holding it.
        if (player.Settings is { SlotTokens: { } slots } settings)
            settings.SlotTokens = [.. slots.Select(id => CardOf(player, id)?.ItemId ?? RemotePrefs.EmptySlot)];
        foreach (var chest in player.Boxes ?? [])
            chest.UnlockTimeLeft = saved.ChestsReadyAt.TryGetValue(chest.Id, out var ready) ? Math.Max(0, ready - Now) : null;
        return new T { Player = player };
    }

    /// <summary>The player's card of that model, whatever its level.</summary>
    public static Blueprint? CardOf(Player player, string? id) => id?.Length > TokenTypeExtensions.IdTokenLength
        ? player.Cards?.Find(card => card.ItemId.StartsWith(id[..TokenTypeExtensions.IdTokenLength], StringComparison.Ordinal))
        : null;

    public BoxDef ChestOf(SavedPlayer saved, string id) =>
        saved.Player.Boxes?.Find(chest => chest.Id == id) ?? throw Refusal.NotFound("no such chest");

    public void Pay(SavedPlayer saved, int hard)
    {
        if (saved.Player.Hard < hard) throw Refusal.NotEnough("hard currency");
        saved.Player.Hard -= hard;
    }

    /// <summary>Draws what a kind of chest holds for a player of this level. An advert may then add a card to it.</summary>
    public Loot Open(SavedPlayer saved, ChestEntry chest)
    {
        saved.ChestForAdvert = chest.Type;
        var cards = DrawCards(saved, chest, chest.Draws, chest.Copies);
        foreach (var (rarity, copies) in chest.Least) AddCard(cards, saved, IsOpen(saved, rarity) ? rarity : Common, copies);
        return new() { Soft = Random.Shared.Next(chest.Soft[0], chest.Soft[1] + 1), Cards = cards };
    }

    /// <summary>The least numbers of cards that a chest holds for this player. A rarity that is still closed is not promised.</summary>
    public (int Total, int Uncommon, int Rare) Promise(SavedPlayer saved, ChestEntry chest)
    {
        var drawn = chest.Draws * chest.Copies[0];
        return (drawn + chest.Least.Values.Sum(), LeastOf("uncommon"), LeastOf("rare"));

        int LeastOf(string rarity) => !IsOpen(saved, rarity) ? 0
            : chest.Least.GetValueOrDefault(rarity) + (chest.Weights.Keys.All(rarity.Equals) ? drawn : 0);
    }

    /// <summary>Whether the player's level has opened any gun of a rarity.</summary>
    public bool IsOpen(SavedPlayer saved, string rarity) => CardsOpenFor(saved, rarity).Length > 0;

    /// <summary>Draws by the chest's weights among the open rarities, and common cards when none of them is open.</summary>
    public List<Blueprint> DrawCards(SavedPlayer saved, ChestEntry chest, int draws, int[] copies)
    {
        var open = chest.Weights.Where(weight => IsOpen(saved, weight.Key)).DefaultIfEmpty(new(Common, 1)).ToArray();
        var drawn = new List<Blueprint>();
        while (draws-- > 0)
        {
            var fall = Random.Shared.Next(open.Sum(weight => weight.Value));
            AddCard(drawn, saved, open.First(weight => (fall -= weight.Value) < 0).Key, Random.Shared.Next(copies[0], copies[1] + 1));
        }
        return drawn;
    }

    void AddCard(List<Blueprint> drawn, SavedPlayer saved, string rarity, int count)
    {
        var cards = CardsOpenFor(saved, rarity);
        var id = cards[Random.Shared.Next(cards.Length)];
        if (drawn.Find(card => card.ItemId == id) is { } same) same.Count += count;
        else drawn.Add(new Blueprint { ItemId = id, Count = count });
    }

    string[] CardsOpenFor(SavedPlayer saved, string rarity) =>
        definitions.CardsOpenAt(definitions.LevelAt(saved.Player.Experience), rarity);

    /// <summary>Adds loot to the player, and changes its card ids to the levels at which the player owns them.</summary>
    public Loot Give(SavedPlayer saved, Loot loot)
    {
        saved.Player.Soft += loot.Soft;
        var cards = saved.Player.Cards ??= [];
        foreach (var card in loot.Cards ?? [])
        {
            if (CardOf(saved.Player, card.ItemId) is not { } owned) cards.Add(new Blueprint { ItemId = card.ItemId, Count = card.Count });
            else
            {
                owned.Count += card.Count;
                card.ItemId = owned.ItemId;
            }
        }
        return loot;
    }
}

using Game.Loadout;
using Game.Shop;

namespace Game.Backend;

/// <summary>One update method per kind of reply. Views are notified in the order of the assignments.</summary>
public sealed partial class MetaPlayer
{
    /// <summary>Copies the whole record. After a pause the outfit is kept, even one that is only being tried on.</summary>
    public void UpdateValue(Meta.Player player, bool byPause)
    {
        UserName = player.UserName;
        Code = player.Code;
        HasAnyPurchases = player.IsPayer;
        ProgressRewards = player.ProgressRewards;
        Level = player.Level;
        Cards = WithNewOnes(player);
        Boxes = player.Boxes;
        Experience = player.Experience;
        NicknameChangeCount = player.NicknameChangeCount;
        if (player.NextBoxType != BoxType.None) NextBoxType = player.NextBoxType;
        Health = player.Health;
        GameCount = player.GameCount;
        HardModeGameCount = player.HardModeGameCount;
        UpdateConsumables(player);
        Skins = player.Skins;
        Subscription = player.BoosterSubscription;
        Gifts = player.Gifts;
        Boosts = player.Boosts;
        Statuses = player.Statuses;
        SuperAbilities = player.SuperAbilities;
        UsedOffers = player.UsedOffers;
        ColoredBullets = player.ColoredBullets;
        ChoosedBullet = player.ChoosedBullet;
        UpdateCurrencies(player);
        UpdatePoints(player);
        if (!byPause) UpdateCustomization(player, fromServer: true);
    }

    public void UpdateCurrencies(Meta.Player player)
    {
        Soft = player.Soft;
        Hard = player.Hard;
        Corn = player.Corn;
        HasAnyPurchases = player.IsPayer;
    }

    public void UpdatePoints(Meta.Player player)
    {
        RatingPoints = player.RatingPoints;
        VictoryPoints = player.VictoryPoints;
        ReceivedPoints = player.ReceivedPoints;
        SkillPoints = player.SkillPoints;
    }

    public void UpdateConsumables(Meta.Player player)
    {
        AidKitCount = player.ConsumableCount();
        ThrowableCount = player.ThrowableCount();
        TrapCount = player.TrapCount();
    }

    /// <summary>
    /// Puts on a record's outfit. The server's outfit waits for the end of a try-on, and gives way to the default one when a part of it
    /// may not be worn.
    /// </summary>
    public void UpdateCustomization(Meta.Player player, bool fromServer)
    {
        if (fromServer && SkinWardrobe.IsUsing)
        {
            SkinWardrobe.Save(player);
            return;
        }
        Wear(player);
        if (!fromServer || SkinsManager.Instance.CanApply()) return;

        var refused = (Suit, Head, Body, Backpack, Legs, Spray);
        Wear(SkinsManager.DefaultOutfit);
        // Were a default skin itself refused, each reply would start another save.
        if (refused != (Suit, Head, Body, Backpack, Legs, Spray)) PlayerPreferencesManager.Instance.Save(withCustomize: true).Forget();
    }

    void Wear(Meta.Player player)
    {
        Suit = player.Suit;
        Head = player.Head;
        Body = player.Body;
        Backpack = player.Backpack;
        Legs = player.Legs;
        Spray = player.Spray;
    }

    public void UpdateBoost(Meta.Player player)
    {
        Subscription = player.BoosterSubscription;
        Boosts = player.Boosts;
    }

    public void UpdateStatuses(Meta.Player player) => Statuses = player.Statuses;

    public void UpdateChoosedBullet(string? bullet) => ChoosedBullet = bullet;

    public void UpdateColoredBullets(List<string>? bullets) => ColoredBullets = bullets;

    /// <summary>After a change of the nickname.</summary>
    public void UpdateNameValue(Meta.AuthResult reply)
    {
        if (reply.Player is not { } player) return;
        UserName = player.UserName;
        Hard = player.Hard;
        NicknameChangeCount = player.NicknameChangeCount;
        Soft = player.Soft;
    }

    /// <summary>After the preferences were saved.</summary>
    public void UpdateValue(Meta.AuthResult reply)
    {
        if (reply.Player is not { } player) return;
        UserName = player.UserName;
        UpdateCustomization(player, fromServer: true);
    }

    /// <summary>After a skin was bought.</summary>
    public void UpdateValue(Meta.AuthResult reply, Skin skin)
    {
        if (reply.Player is not { } player) return;
        Soft = player.Soft;
        Hard = player.Hard;
        HasAnyPurchases = player.IsPayer;
        Skins = player.Skins;
    }

    public void UpdateValueBoxSpawn(Meta.AuthResult reply)
    {
        if (reply.Player is not { } player) return;
        VictoryPoints = player.VictoryPoints;
        NextBoxType = player.NextBoxType;
        Boxes = player.Boxes;
    }

    public void UpdateValueBoxTap(Meta.AuthResult reply)
    {
        if (reply.Player is { } player) Boxes = player.Boxes;
    }

    public void UpdateValue(BoxSkipTimeByHardDef reply)
    {
        if (reply.Player is not { } player) return;
        Boxes = player.Boxes;
        Hard = player.Hard;
    }

    public void UpdateValue(BoxSkipTimeViaAd reply)
    {
        if (reply.Player is { } player) Boxes = player.Boxes;
    }

    /// <summary>After a card was upgraded.</summary>
    public void UpdateCards(Meta.AuthResult reply)
    {
        if (reply.Player is not { } player) return;
        Soft = player.Soft;
        Cards = TakeOver(player, null);
    }

    /// <summary>After a chest was opened. A reward that holds a chest has its player record beside it.</summary>
    public void UpdateValue(Box box, BoxType type, Meta.Player? fallback)
    {
        if ((box.Player ?? fallback) is not { } player) return;
        Soft = player.Soft;
        Cards = TakeOver(player, box.Loot);
        Boxes = player.Boxes;
        HasAnyPurchases = player.IsPayer;
        Gifts = player.Gifts;
        ProgressRewards = player.ProgressRewards;
        BoxOpened?.Invoke(box.Loot, type);
    }

    /// <summary>After the card that an advert adds to a chest.</summary>
    public void UpdateValue(AdditionalCardDef reply)
    {
        if (reply.Player is { } player) Cards = TakeOver(player, reply.Loot);
    }

    public void UpdateValue(PurchaseResult reply)
    {
        if (reply.Player is not { } player) return;
        UpdateCurrencies(player);
        UpdateConsumables(player);
        UsedOffers = player.UsedOffers;
        Cards = TakeOver(player, reply.Loot);
    }

    /// <summary>After a purchase that holds a chest or a pack.</summary>
    public void UpdateValueBoxPurchase(PurchaseResult reply, BoxType type)
    {
        if (reply.Player is not { } player) return;
        UpdateCurrencies(player);
        UpdateCustomization(player, fromServer: true);
        Cards = TakeOver(player, reply.Loot);
        UsedOffers = player.UsedOffers;
        Skins = player.Skins;
        if (type != BoxType.None && reply.Loot != null) BoxOpened?.Invoke(reply.Loot, type);
    }

    static List<Blueprint> WithNewOnes(Meta.Player player)
    {
        var all = player.Blueprints;
        foreach (var card in all)
            if (player.Settings?.NewItems?.Contains(card.ItemId) == true) card.IsNew = true;
        return all;
    }

    /// <summary>Adopts a reply's cards, carrying over the "new" and "in use" marks of the same models at any level.</summary>
    List<Blueprint> TakeOver(Meta.Player player, Loot? loot)
    {
        var old = Blueprint.Known(Cards);
        var all = player.Blueprints;
        var stillNew = old.Where(card => card.IsNew);
        var won = loot?.Blueprints;
        foreach (var card in all)
        {
            var isToCheck = won == null
                ? stillNew.Any(card.IsSameModel)
                : stillNew.Any(o => o.ItemId == card.ItemId) || won.Any(w => w.ItemId == card.ItemId);
            if (isToCheck) card.CheckIsNew(old);
        }
        foreach (var used in old)
            if (used.IsUsing && all.Find(used.IsSameModel) is { } card) card.IsUsing = true;
        return all;
    }
}

/*
 * Holds the player's state in memory and tells bound views what has changed. MetaManager owns the
 * model and passes backend replies to its update methods, which assign the properties one after
 * another, so a view can hear of one while later ones still hold old values. Most setters go
 * through Set; SetContent and SetAmount apply tests of their own to string lists and currencies.
 * In the other direction, ToPlayerSettingsDef turns the name and outfit into the body that
 * PlayerPreferencesManager sends.
 */
using System.Runtime.CompilerServices;
using Game.Battle.Core;
using Game.Loadout;
using Game.Progression;
using Game.Shop;

namespace Game.Backend;

/// <summary>
/// The observable player model that all menus bind to. Each kind of reply has an update method that copies what it can change; the
/// profile is never reloaded for that.
/// </summary>
public sealed partial class MetaPlayer : BaseNotifyPropertyChanged
{
    int skillPoints, ratingPoints, receivedPoints, victoryPoints, level, experience, nicknameChangeCount, health;
    int gameCount, hardModeGameCount, aidKitCount, throwableCount, trapCount;
    string? body, head, legs, spray, backpack, suit, userName, code, choosedBullet;
    /// <summary>
    /// Besides its number, each knows whether it was set since the last reset; SetAmount asks that
    /// before it compares.
    /// </summary>
    SecretLongNumber hard, soft, corn;
    BoxType nextBoxType;
    bool hasAnyPurchases;
    List<Blueprint>? cards;
    List<RequestModels.BoxDef>? boxes;
    List<string>? usedOffers, superAbilities, coloredBullets;
    List<Skin>? skins;
    Subscription? subscription;
    List<Boost>? boosts;
    List<ProgressReward>? progressRewards;
    List<Gift>? gifts;
    List<Status>? statuses;

    /// <summary>The backend has opened a chest: its loot, and what kind of chest it was.</summary>
    public event Action<Loot?, BoxType>? BoxOpened;

    /// <summary>Told as "skillPoints": that is the name its views listen to.</summary>
    public int SkillPoints { get => skillPoints; set => Set(ref skillPoints, value, "skillPoints"); }
    public int RatingPoints { get => ratingPoints; set => Set(ref ratingPoints, value); }
    public int ReceivedPoints { get => receivedPoints; set => Set(ref receivedPoints, value); }
    public int VictoryPoints { get => victoryPoints; set => Set(ref victoryPoints, value); }
    /// <summary>
    /// The six outfit parts hold what is worn right now, a try-on included, so a save takes its
    /// outfit from ToPlayerSettingsDef and not from here.
    /// </summary>
    public string? Body { get => body; set => Set(ref body, value); }
    public string? Head { get => head; set => Set(ref head, value); }
    public string? Legs { get => legs; set => Set(ref legs, value); }
    public string? Spray { get => spray; set => Set(ref spray, value); }
    public string? Backpack { get => backpack; set => Set(ref backpack, value); }
    public string? Suit { get => suit; set => Set(ref suit, value); }
    public int Level { get => level; set => Set(ref level, value); }
    public long Hard { get => hard.Value; set => SetAmount(ref hard, value); }
    public long Soft { get => soft.Value; set => SetAmount(ref soft, value); }
    public long Corn { get => corn.Value; set => SetAmount(ref corn, value); }
    public int Experience { get => experience; set => Set(ref experience, value); }
    public int NicknameChangeCount { get => nicknameChangeCount; set => Set(ref nicknameChangeCount, value); }
    public int Health { get => health; set => Set(ref health, value); }

    /// <summary>Keeps the cards that the definitions know, in a list of its own.</summary>
    public List<Blueprint>? Cards { get => cards; set => Set(ref cards, Blueprint.Known(value)); }
    public List<RequestModels.BoxDef>? Boxes { get => boxes; set => Set(ref boxes, value); }
    /// <summary>
    /// A whole record whose type is None leaves the previous type standing, while the reply to a
    /// chest spawn is copied as it comes.
    /// </summary>
    public BoxType NextBoxType { get => nextBoxType; set => Set(ref nextBoxType, value); }
    public int GameCount { get => gameCount; set => Set(ref gameCount, value); }
    public string? UserName { get => userName; set => Set(ref userName, value); }
    public string? Code { get => code; set => Set(ref code, value); }
    public bool HasAnyPurchases { get => hasAnyPurchases; set => Set(ref hasAnyPurchases, value); }
    public List<string>? UsedOffers { get => usedOffers; set => SetContent(ref usedOffers, value); }
    public int HardModeGameCount { get => hardModeGameCount; set => Set(ref hardModeGameCount, value); }
    public int AidKitCount { get => aidKitCount; set => Set(ref aidKitCount, value); }
    public int ThrowableCount { get => throwableCount; set => Set(ref throwableCount, value); }
    public int TrapCount { get => trapCount; set => Set(ref trapCount, value); }
    public List<string>? SuperAbilities { get => superAbilities; set => SetContent(ref superAbilities, value); }
    public List<Skin>? Skins { get => skins; set => Set(ref skins, value); }

    public Subscription? Subscription
    {
        get => subscription;
        set
        {
            // HasSpeedBooster is computed from the subscription and the boosts, so both setters
            // must announce it. UpdateBoost assigns the subscription first: views may judge this
            // event by the old boosts until the Boosts setter raises it again.
            if (Set(ref subscription, value)) OnPropertyChanged(nameof(HasSpeedBooster));
        }
    }

    public List<Boost>? Boosts
    {
        get => boosts;
        set
        {
            if (Set(ref boosts, value)) OnPropertyChanged(nameof(HasSpeedBooster));
        }
    }

    public List<ProgressReward>? ProgressRewards { get => progressRewards; set => Set(ref progressRewards, value); }
    public List<Gift>? Gifts { get => gifts; set => Set(ref gifts, value); }
    public List<Status>? Statuses { get => statuses; set => Set(ref statuses, value); }
    public List<string>? ColoredBullets { get => coloredBullets; set => SetContent(ref coloredBullets, value); }

    public string? ChoosedBullet
    {
        get => choosedBullet;
        set
        {
            // Null is announced even over null; only a repeated bullet, such as "a" over "a",
            // stays silent.
            if (choosedBullet != null && choosedBullet == value) return;
            choosedBullet = value;
            OnPropertyChanged(nameof(ChoosedBullet));
        }
    }

    /// <summary>A boost expires by itself. The menu raises the change event then, up to a second late.</summary>
    public bool HasSpeedBooster => PlayerExtensions.HasSpeedBooster(Subscription, Boosts);

    /// <summary>Makes the next amounts count as changed, whatever they are.</summary>
    public void ResetCurrency()
    {
        hard.ResetValue();
        soft.ResetValue();
        corn.ResetValue();
    }

    /// <summary>The same chest as the model has it now.</summary>
    public RequestModels.BoxDef? GetCurrentChest(RequestModels.BoxDef chest) => Boxes?.Find(box => box.Id == chest.Id);

    /// <summary>
    /// Counts locally through the property, so views are told; the next whole record replaces the
    /// number with the backend's.
    /// </summary>
    public void IncrementGameCount() => GameCount++;

    /// <summary>What is only tried on is left out.</summary>
    public PlayerProps ToPlayerSettingsDef()
    {
        // PlayerPreferencesManager.Send serialises this result before and after its request and
        // ignores the reply if the two differ, so an unchanged model must give the same result.
        var outfit = SkinWardrobe.ValidOutfitOf(this);
        // Only spray and backpack get a default when absent; the other parts stay null. Settings
        // is left for PlayerPreferencesManager to add.
        return new()
        {
            BodySkin = outfit.Body,
            HeadSkin = outfit.Head,
            LegsSkin = outfit.Legs,
            SpraySkin = outfit.Spray ?? ActorSkin.DefaultSpray,
            BackpackSkin = outfit.Backpack ?? ActorSkin.DefaultBackpack,
            SuitSkin = outfit.Suit,
            Nickname = UserName,
        };
    }

    void SetContent(ref List<string>? field, List<string>? value, [CallerMemberName] string name = "")
    {
        // Compares element by element, in order: a new list with "a", "b" over "a", "b" keeps the
        // old list and raises nothing, while "b", "a" is a change. With null on either side the
        // value is stored and announced, even null over null.
        if (field != null && value != null && field.SequenceEqual(value)) return;
        field = value;
        OnPropertyChanged(name);
    }

    void SetAmount(ref SecretLongNumber field, long value, [CallerMemberName] string name = "")
    {
        // After ResetCurrency an equal amount passes this test too: 500 over 500 is normally
        // silent, but is announced once after a reset.
        if (field.WasSet && field.Value == value) return;
        field.Value = value;
        OnPropertyChanged(name);
    }
}

using Game.Backend;
using Newtonsoft.Json;

namespace Game.Progression;

/// <summary>The gift library: what every gift id grants.</summary>
public class BonusWrapper
{
    [JsonProperty("boxes")] public List<BonusBoxWrapper>? Boxes;
    [JsonProperty("hards")] public List<BonusHardWrapper>? Hards;
    [JsonProperty("softs")] public List<BonusSoftWrapper>? Softs;
    [JsonProperty("consumables")] public List<BonusConsumableWrapper>? Consumables;
}

/// <summary>A gift of the library.</summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class BonusItemWrapper
{
    [JsonProperty("id")] public int Id { get; init; }
    [JsonProperty("count")] public int Count { get; init; }

    public abstract RewardType Type { get; }

    /// <summary>The key of a chest's type. Null for other gifts.</summary>
    public virtual string? Value => null;

    public BoxType BoxType => BoxTypeExtensions.GetBoxTypeFromString(Value);

    /// <summary>The text of its amount.</summary>
    public string CountText => Type.AmountText(Count);
}

public class BonusBoxWrapper : BonusItemWrapper
{
    [JsonProperty("type")] public string? BoxKey;

    public override RewardType Type => RewardType.Box;
    public override string? Value => BoxKey;
}

public class BonusHardWrapper : BonusItemWrapper
{
    public override RewardType Type => RewardType.Hard;
}

public class BonusSoftWrapper : BonusItemWrapper
{
    public override RewardType Type => RewardType.Soft;
}

public class BonusConsumableWrapper : BonusItemWrapper
{
    [JsonProperty("consumableId")] public int ConsumableId;

    public override RewardType Type => RewardTypeExtensions.GetTypeFromId(ConsumableId);
}

public class DailyBonusWrapper
{
    [JsonProperty("dailyBonuses")] public List<DailyBonusItemWrapper>? Bonuses;
}

public class DailyBonusItemWrapper
{
    /// <summary>The gift is taken by this id, not by that of the library.</summary>
    [JsonProperty("id")] public int Id;
    [JsonProperty("giftId")] public int GiftId;
    [JsonProperty("giftType")] public string? GiftType;
}

public class NewcomerBonusWrapper
{
    [JsonProperty("newbieBonuses")] public List<NewcomerBonusItemWrapper>? Bonuses;
}

public class NewcomerBonusItemWrapper
{
    /// <summary>The gift is taken by this id, not by that of the library.</summary>
    [JsonProperty("id")] public int Id;
    [JsonProperty("day")] public int Day;
    [JsonProperty("giftId")] public int GiftId;
    [JsonProperty("giftType")] public string? GiftType;
    /// <summary>Milliseconds until it may be taken.</summary>
    [JsonProperty("leftTime")] public int LeftTime;
    /// <summary>When it may be taken, in UTC. The client sets it when the list arrives.</summary>
    [JsonIgnore] public DateTime FinishTime;
}

/// <summary>What the records of the two daily games share.</summary>
public abstract class DailyGameWrapper
{
    /// <summary>When the game may next be played.</summary>
    [JsonProperty("openDate")] public string? OpenDate;
    [JsonProperty("leftTime")] public float LeftTime;
}

public class RouletteWrapper : DailyGameWrapper
{
    [JsonProperty("wheel")] public List<ThimbleItem>? Items;
}

/// <summary>The thimble game's record. The backend calls that game the wheel.</summary>
public class WheelWrapper : DailyGameWrapper
{
    [JsonProperty("wheel")] public List<ThimbleItem>? Wheel;
}

/// <summary>One thing that can be won in a daily game.</summary>
public class ThimbleItem
{
    [JsonProperty("id")] public int Id;
    /// <summary>Its place in the roulette, counted from 1.</summary>
    [JsonProperty("position")] public int Position;
    [JsonProperty("giftId")] public int GiftId;
    [JsonProperty("giftType")] public string? GiftType;
    [JsonProperty("probability")] public List<float>? Probability;
}

/// <summary>The reply to taking a daily or a newcomer gift.</summary>
public class RewardsWrapper : Meta.AuthResult
{
    [JsonProperty("gift")] public Gift? Gift;
    [JsonProperty("loot")] public Loot? Loot;
}

/// <summary>The reply to a roll or a pick.</summary>
public class ThimbleWrapper : Meta.AuthResult
{
    [JsonProperty("item")] public ThimbleItem? Item;
    [JsonProperty("loot")] public Loot? Loot;
    [JsonProperty("reward")] public ThimbleRewardWrapper? Reward;
}

public class ThimbleRewardWrapper
{
    [JsonProperty("equipments")] public List<ThimbleItem>? Equipments;
}

/// <summary>The body of a pick: the ids of the items that were won before it.</summary>
public class ThimblePick
{
    [JsonProperty("items")] public List<int>? Items;
}

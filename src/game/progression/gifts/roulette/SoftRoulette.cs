namespace Game.Progression;

/// <summary>The roulette's items as an endless sequence of gifts.</summary>
public sealed class SoftRoulette(IReadOnlyList<ThimbleItem> bonuses, IReadOnlyDictionary<int, BonusItemWrapper> library)
{
    public const string SmallKey = "soft1", MiddleKey = "soft2", LargeKey = "soft3";

    const float MiddleShare = 0.33f, LargeShare = 0.66f;

    readonly int maxValue = bonuses.Max(item => library[item.GiftId].Count);

    public IReadOnlyList<ThimbleItem> Bonuses => bonuses;

    /// <summary>The index of the next gift. The sequence begins at a random one.</summary>
    public int? LastIndex { get; set; }

    /// <summary>Returns the next gift, and a key that says how it compares with the largest.</summary>
    public (BonusItemWrapper Gift, string ValueKey) GetNextBonus()
    {
        var index = LastIndex ?? Chance.Int(0, bonuses.Count);
        if (index >= bonuses.Count) index = 0;
        LastIndex = index + 1;
        var gift = library[bonuses[index].GiftId];
        return (gift, gift.Count >= LargeShare * maxValue ? LargeKey : gift.Count >= MiddleShare * maxValue ? MiddleKey : SmallKey);
    }
}

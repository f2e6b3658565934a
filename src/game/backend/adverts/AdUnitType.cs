/*
 * Ties each place where an advert is offered to the placement name that the advert service is
 * given. AdUnitType and the placements array are joined only by position. The GetIdFromType
 * overloads choose a unit from a box, reward or product type, and FetchUnitId turns a unit into
 * its name.
 */
using Game.Progression;
using Game.Shop;

namespace Game.Backend;

/// <summary>The placements where an advert is offered.</summary>
public enum AdUnitType
{
    /// <summary>
    /// Each value is an index into AdUnits.placements, so a new member needs its name at the same
    /// position there. BlueprintCommonReward, for example, is 10 and gives "common_card_store".
    /// </summary>
    AfterBattleInterstitial, BonusCardReward, DoubleBattleReward, NextBonusReward, SkipBoxTimeReward, SkipTaskReward, SuitReward,
    SoftOffer, HardOffer, CornOffer, BlueprintCommonReward, BlueprintUncommonReward, BlueprintRareReward,
    Newcomer1Reward, Newcomer2Reward, Newcomer3Reward, Newcomer4Reward, DailyRewardGold, DailyRewardChest, DailyRewardSoft,
}

public static class AdUnits
{
    static readonly string[] placements =
    [
        "after_battle_interstitial", "bonus_card_reward", "double_battle_reward", "next_bonus_reward", "skip_box_time_reward",
        "skip_task_reward", "suit_reward", "soft_offer", "hard_offer", "corn_offer", "common_card_store", "uncommon_card_store",
        "rare_card_store", "newcomer_1", "newcomer_2", "newcomer_3", "newcomer_4", "daily_gold", "daily_chest", "daily_soft",
    ];

    /// <summary>A service on a phone wants one, in the environment that the game is started in.</summary>
    public static string AppKey => Environment.GetEnvironmentVariable("DROVIK_ADS_KEY") ?? "";

    /// <summary>
    /// A value beyond the array throws an IndexOutOfRangeException; there is no fallback name.
    /// </summary>
    public static string FetchUnitId(AdUnitType unit) => placements[(int)unit];

    /// <summary>For a newcomer's chest.</summary>
    public static AdUnitType GetIdFromType(BoxType type) => type switch
    {
        BoxType.Silver => AdUnitType.Newcomer1Reward,
        BoxType.Premium1 => AdUnitType.Newcomer2Reward,
        BoxType.Premium2 => AdUnitType.Newcomer3Reward,
        _ => AdUnitType.Newcomer4Reward,
    };

    /// <summary>For a daily bonus.</summary>
    public static AdUnitType GetIdFromType(RewardType type) => type switch
    {
        RewardType.Box => AdUnitType.DailyRewardChest,
        RewardType.Soft => AdUnitType.DailyRewardSoft,
        _ => AdUnitType.DailyRewardGold,
    };

    /// <summary>For an offer of currency.</summary>
    public static AdUnitType GetIdFromType(ProductType type) => type == ProductType.Hard ? AdUnitType.HardOffer : AdUnitType.SoftOffer;
}

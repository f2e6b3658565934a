namespace Game.Backend;

/// <summary>Where a resource came from.</summary>
public enum Source
{
    Store, DailyBonus, DailySoft, Box, SeasonRewards, Battle, Ads, Microtransaction, BattleEntry, EnergyScreen, Build, CurrencyOffer,
}

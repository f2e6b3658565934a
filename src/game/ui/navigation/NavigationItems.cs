using Game.Backend;

namespace Game.Ui;

/// <summary>The ids of screens that other code needs to recognise.</summary>
public enum NavigationItems
{
    None, CollectionScreen, Shop, Settings, SkipBoxTimePopup, BattlePass, Quests, Rewards, LevelProgress,
    GameModeSelection, SuperAbilities, Customize,
}

public static class NavigationItemExtensions
{
    static readonly Dictionary<NavigationItems, string> analytic = new()
    {
        [NavigationItems.LevelProgress] = Analytics.Views.LevelProgressScreen,
        [NavigationItems.SuperAbilities] = Analytics.Views.SuperAbilities,
        [NavigationItems.CollectionScreen] = Analytics.Views.ArsenalScreen,
        [NavigationItems.Rewards] = Analytics.Views.RewardsScreen,
        [NavigationItems.Customize] = Analytics.Views.SkinsScreen,
    };

    /// <summary>The analytics event for viewing the screen; empty when it has none.</summary>
    public static string GetAnalytic(this NavigationItems type) => analytic.GetValueOrDefault(type, "");
}

using Game.Backend;

namespace Game.Ui;

/// <summary>Screens that others recognise by a number.</summary>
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

    /// <summary>The event that tells of a look at the screen; empty where none is told.</summary>
    public static string GetAnalytic(this NavigationItems type) => analytic.GetValueOrDefault(type, "");
}

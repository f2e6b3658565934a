/*
 * Compares the player's level with the level stored in the remote preferences, and hands the
 * level-up screen to the popup queue with a flag that says whether it is due.
 */
using Game.Backend;
using Game.Menu;

namespace Game.Progression;

/// <summary>Queues the level-up popup when the player stands above the last level that was announced.</summary>
public sealed class InitiatorLevelUpBehaviour : MetaReflectorBehaviour
{
    public required LevelUpScreenBehaviour LevelUpScreen { get; init; }

    protected override void Started() => Init(p => p.Level, p => p.Level, Queue);

    void Queue(int level)
    {
        // A stored or current level of 0 makes the popup unavailable. Going from 4 to 6 queues one
        // popup, for level 6.
        var preferences = PlayerPreferencesManager.Instance;
        var previous = preferences.PlayerRemoteProps.PreviousLevel;
        PopupOrderBehaviour.Instance?.Show(new()
        {
            Name = PopupOrderBehaviour.LevelUp,
            Item = LevelUpScreen,
            IsAvailable = level != 0 && previous != 0 && previous < level,
            ExtraAction = () =>
            {
                // The level is stored by this action, not on queueing, so until it runs the level
                // still counts as unannounced.
                preferences.PlayerRemoteProps.PreviousLevel = level;
                preferences.Save(withCustomize: false).Succeeds().Forget();
                LevelUpScreen.SetRewards(level);
            },
        });
    }
}

using Game.Storage;

namespace Workbench;

/// <summary>Prepares a data folder for tests, gallery pages and benchmarks that are not about a new player's first minutes.</summary>
public static class Onboarding
{
    /// <summary>Stores the flags of a player who has been through it all, so that the next start ends in the plain menu.</summary>
    public static void Skip()
    {
        var tutorial = PrefsStorage.Instance.Tutorial;
        tutorial.CharacterCreated = true;
        tutorial.GameTutorialShowed = true;
        tutorial.MenuTutorialPhase = int.MaxValue;
        // The first-play panel has no flag of its own: it comes until a match has been played.
        RemotesFile.Set("ab_firstGameRequired", "false");
    }
}

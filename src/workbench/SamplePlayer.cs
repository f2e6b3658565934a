using Game.Backend;
using Game.Battle.Core;
using Game.Meta;
using LocalBackend.Store;

namespace Workbench;

/// <summary>The made-up player whom gallery pages and the tests of views show.</summary>
static class SamplePlayer
{
    /// <summary>Makes him the current player, with the definitions that the game ships with, and returns his record.</summary>
    public static Player Load()
    {
        var player = SampleMatches.NewPlayer(level: 12);
        (player.GameCount, player.Soft, player.Hard, player.Corn) = (40, 245, 12, 18);
        GameMeta.Initialize(SampleMatches.Definitions.Settings);
        MetaManager.Instance.MetaPlayer.UpdateValue(player, byPause: false);
        return player;
    }

    /// <summary>Turns a backend's new player into one who has played for a while.</summary>
    public static void Seasoned(SavedPlayer saved, int level)
    {
        var player = saved.Player;
        (player.UserName, player.GameCount, player.Soft, player.Hard, player.Corn) = ("Otter", 41, 245, 36, 18);
        (player.Level, player.Experience) = (level, SampleMatches.Definitions.ExperienceOf(level));
        (player.Settings ??= new()).PreviousLevel = level;
    }
}

using Game.Backend;
using Game.Battle.Core;
using Game.Loadout;
using Game.Meta;
using Game.Storage;
using LocalBackend.Store;

namespace Workbench;

/// <summary>The made-up player whom gallery pages and the tests of views show.</summary>
static class SamplePlayer
{
    const int SeasonLevel = 5;

    const string Cap = "Head-Head8a:Head8$null:null", Lumberjack = "Body-Shirt:Shirt5";

    /// <summary>Makes him the current player, with the definitions that the game ships with, and returns his record.</summary>
    public static Player Load()
    {
        var player = SampleMatches.NewPlayer(level: 12);
        player.GameCount = 40;
        player.Soft = 245;
        player.Hard = 12;
        player.Corn = 18;
        GameMeta.Initialize(SampleMatches.Definitions.Settings);
        MetaManager.Instance.MetaPlayer.UpdateValue(player, byPause: false);
        return player;
    }

    /// <summary>His record at level 12 with his guns, for a match against the bots of this rating.</summary>
    public static Player Armed(int rating)
    {
        var player = SampleMatches.NewPlayer(level: 12);
        player.GameCount = 40;
        player.RatingPoints = rating;
        GiveCards(player);
        return player;
    }

    /// <summary>Turns a backend's new player into one who has played for a while.</summary>
    public static void Seasoned(SavedPlayer saved, int level)
    {
        var player = saved.Player;
        player.UserName = "Otter";
        player.GameCount = 41;
        player.Soft = 245;
        player.Hard = 36;
        player.Corn = 18;
        player.Level = level;
        player.Experience = SampleMatches.Definitions.ExperienceOf(level);
        player.RatingPoints = 246;
        (player.Settings ??= new()).PreviousLevel = level;
        player.Head = Cap;
        player.Body = Lumberjack;
        player.Backpack = ActorSkin.DefaultBackpack;
        player.Skins = [new(Cap, Cap), new(Lumberjack, Lumberjack)];
        saved.LevelRewardsTaken = [.. Enumerable.Range(1, level - 1)];
        ReachSeasonLevel(saved, SeasonLevel, taken: SeasonLevel - 2);
        if (level >= 12) GiveCards(player);
    }

    /// <summary>Puts him halfway from this season level to the next, with the first rewards of the free pass taken.</summary>
    public static void ReachSeasonLevel(SavedPlayer saved, int level, int taken)
    {
        saved.SeasonPoints = (int)((level - 0.5) * SampleMatches.Definitions.Seasons.PointsPerLevel);
        saved.Season.Taken = [.. Enumerable.Range(1, taken).Select(number => $"season-1-free-{number}")];
    }

    /// <summary>Stores what his machine remembers of the pass, so that it has no news for him.</summary>
    public static void RememberSeason(SavedPlayer saved)
    {
        var prefs = PrefsStorage.Instance;
        prefs.PreviousSeasonLevel = SeasonLevel;
        prefs.CurrentBattlePoints = saved.SeasonPoints;
        prefs.Tutorial.SeasonTutorialShowed = true;
    }

    static void GiveCards(Player player)
    {
        (string Id, int Count)[] cards =
        [
            ("101204", 27), ("100103", 6), ("100403", 15), ("100702", 5), ("100802", 3), ("101302", 2),
            ("100301", 4), ("101601", 1), ("101001", 3), ("100500", 2), ("101400", 1),
        ];
        player.Cards = [.. cards.Select(card => new Blueprint { ItemId = card.Id, Count = card.Count })];
        player.Settings!.SlotsIds = ["101204", "100802", "100403", "101302"];
    }
}

namespace Game.Battle.Core;

/// <summary>Queries about a match's mode, players and teams.</summary>
public static partial class HiveExtensions
{
    public static MatchMode GetMode(this EntireHive hive) => MatchModeExtensions.GetModeByName(hive.Mode);

    public static bool IsSoloMode(this EntireHive hive) => hive.GetMode() == MatchMode.Classic;
    public static bool IsDuoMode(this EntireHive hive) => hive.GetMode() == MatchMode.Duo;
    public static bool IsArenaMode(this EntireHive hive) => hive.GetMode() == MatchMode.Arena;
    public static bool IsDuelMode(this EntireHive hive) => hive.GetMode() == MatchMode.Duel;
    public static bool IsDeathMatchMode(this EntireHive hive) => hive.GetMode() == MatchMode.DeathMatch;

    /// <summary>Squads share only the landing point; their members are not allies.</summary>
    public static bool IsGameWithAllies(this EntireHive hive) => hive.GetMode() is MatchMode.Duo or MatchMode.DeathMatch;
    public static bool HasRating(this EntireHive hive) => hive.GetMode() is MatchMode.Classic or MatchMode.Duo or MatchMode.DeathMatch;

    /// <summary>Depends on the map, not on the mode.</summary>
    public static bool IsTutorial(this EntireHive hive) => hive.MapId == EntireHive.ModeTutorial;

    public static HiveActor? GetPlayer(this EntireHive hive, byte identity)
    {
        foreach (var player in hive.Players ?? [])
            if (player.Identity == identity) return player;
        return null;
    }

    public static bool IsAi(this EntireHive hive, byte identity) => hive.GetPlayer(identity)?.IsAi ?? false;
    public static int GetRealPlayerCount(this EntireHive hive) => hive.Players?.Count(p => !p.IsAi) ?? 0;
    public static HiveZombie? GetZombie(this EntireHive hive, byte identity) => hive.Zombies?.Find(z => z.Id == identity);
    public static HiveStage? GetStage(this EntireHive hive, string id) => hive.Stages?.Find(s => s.Id == id);
    public static HiveAirDrop? GetAirDrop(this EntireHive hive, int id) => hive.AirDrops?.Find(d => d.Id == id);
    public static HiveChestDrop? GetChestDrop(this EntireHive hive, int id) => hive.ChestDrops?.Find(d => d.Id == id);

    /// <summary>The type of the bots in this match, or 0 when there are none.</summary>
    public static int GetHiveAiTypeId(this EntireHive hive) => hive.Players?.Find(p => p.IsAi)?.Ai?.TypeId ?? 0;

    /// <summary>The other members of the player's team. Empty in modes without teams.</summary>
    public static HiveActor[]? GetAllies(this EntireHive hive, byte identity)
    {
        if (!hive.IsGameWithAllies()) return null;
        var team = hive.GetPlayer(identity)?.Team;
        return string.IsNullOrEmpty(team) ? null : [.. hive.Players!.Where(p => p.Identity != identity && p.Team == team)];
    }

    /// <summary>In modes with teams, two players without a team also count as allies.</summary>
    public static bool IsAllies(this EntireHive hive, byte first, byte second) =>
        hive.IsGameWithAllies() && hive.GetPlayer(first) is { } a && hive.GetPlayer(second) is { } b && a.Team == b.Team;

    /// <summary>The number of players in the largest team.</summary>
    public static int GetPlayersCountInTeam(this EntireHive hive) => !hive.IsGameWithAllies() || hive.Players == null ? 0 :
        hive.Players.Where(p => !string.IsNullOrEmpty(p.Team)).GroupBy(p => p.Team).Select(team => team.Count()).DefaultIfEmpty().Max();

    public static bool IsRedTeamPlayer(this EntireHive hive, HiveActor actor) =>
        !string.IsNullOrEmpty(actor.Team) && actor.Team == hive.Players![0].Team;

    public static (List<HiveActor> red, List<HiveActor> blue) GetTeams(this EntireHive hive)
    {
        var (red, blue) = (new List<HiveActor>(), new List<HiveActor>());
        foreach (var actor in hive.Players ?? []) (hive.IsRedTeamPlayer(actor) ? red : blue).Add(actor);
        return (red, blue);
    }

    /// <summary>The landing point of each team: that of its first listed member.</summary>
    public static List<System.Numerics.Vector2> GetTeamsPositions(this EntireHive hive) =>
        [.. (hive.Players ?? []).Where(p => !string.IsNullOrEmpty(p.Team)).DistinctBy(p => p.Team).Select(p => p.Point.ToVector2())];

    /// <summary>The number of kills of each team in a death match.</summary>
    public static (int red, int blue) GetTeamsStatistics(this EntireHive hive, List<PlayerStatistics> statistics)
    {
        var (red, blue) = (0, 0);
        if (!hive.IsDeathMatchMode() || hive.Players == null) return (red, blue);
        foreach (var actor in hive.Players)
        {
            var kills = statistics.Find(row => row.Identity == actor.Identity)?.KillsCount ?? 0;
            if (actor.Team == hive.Players[0].Team) red += kills;
            else blue += kills;
        }
        return (red, blue);
    }
}

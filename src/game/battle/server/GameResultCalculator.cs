using Game.Battle.Core;

namespace Game.Battle.Server;

/// <summary>Calculates a player's place, rewards and statistics, and converts them for the backend and the client.</summary>
public static class GameResultCalculator
{
    public sealed record Args(byte Identity, Engine Engine, Tracker Tracker, Kills Kills, ServerSettings Settings);

    /// <summary>
    /// Returns null for a bot or an unknown identity. Adds the place and the finish to the statistics, so call it once per player.
    /// </summary>
    public static GameResult? Calculate(Args args)
    {
        var (identity, tracker, kills) = (args.Identity, args.Tracker, args.Kills);
        var hive = HiveMemory.Hive;
        if (hive.GetPlayer(identity) is not { IsAi: false } actor) return null;

        var exp = new Exp().Apply(identity, tracker, kills).SumOf();
        var soft = new Soft().Apply(identity, tracker, kills).SumOf();
        var honor = new Honor().Apply(identity, tracker, kills).SumOf();
        var booster = actor.IsVip() ? 2f : 1f;
        var place = kills.PositionOf(identity);
        var rank = hive.IsDeathMatchMode() ? RankInDeathMatch(hive, actor, kills) : place;

        var result = new GameResult
        {
            HiveId = hive.Id,
            PlayerId = actor.Id,
            PlayerIdentity = identity,
            Exp = exp,
            Soft = (int)(booster * soft),
            Honor = honor,
            SeasonPoints = (int)(booster * (args.Settings.MetaPointsFactor * exp)),
            Place = place,
            Consumables =
            [
                new() { Id = ItemDef.MedKitDefId, Count = tracker.Get(identity, Keys.AssembleConsumable) },
                new() { Id = ItemDef.ThrowableDefId, Count = tracker.Get(identity, Keys.AssembleThrowable) },
                new() { Id = ItemDef.TrapDefId, Count = tracker.Get(identity, Keys.AssembleTrap) },
            ],
            PlayerKillsCount = kills.KillsOf(identity),
            PlayerDeathsCount = kills.DeathsOf(identity),
        };
        if (hive.IsDeathMatchMode()) SetTeams(result, hive, actor, kills);
        else (result.PreviewPlayerIdentity, result.PreviewPlayerWeaponDefIndex) = GetPlayerPreviewData(identity, kills);

        // The rules above have read the statistics as they were played.
        tracker.Increment(identity, Keys.Position, place);
        TrackGameMode(identity, tracker);
        TrackHiveActorAiTypeId(identity, tracker);
        TrackResults(identity, tracker, rank);
        result.Statistics = Keys.InsertZeroKeys([.. tracker.ValuesOf(identity, true).Select(v => new TrackerValue(v.Key, v.Value))], true);

        result.Hard = Hard.Calculate(args);
        result.Corns = Corn.Calculate(args);
        result.Rating = Rating.Calculate(rank, kills.ActorsCount);
        return result;
    }

    // A tie makes winners of both teams.
    static void SetTeams(GameResult result, EntireHive hive, HiveActor actor, Kills kills)
    {
        var (red, blue) = hive.GetTeamsStatistics(HiveMemory.World.GetPlayersStatistics(kills));
        var isBehind = hive.IsRedTeamPlayer(actor) ? red < blue : blue < red;
        result.RedTeamKillsCount = red;
        result.BlueTeamKillsCount = blue;
        result.TeamPlace = isBehind ? 2 : 1;
        result.PreviewPlayerIdentity = actor.Identity;
        result.PreviewPlayerWeaponDefIndex = GetWeaponDefIndex(actor.Identity);
    }

    /// <summary>
    /// The player's rank: behind a team with more kills, and within the own team by kills, then by deaths. After a tie nobody is behind the
    /// other team. The place follows the first death, which decides nothing where everybody comes back.
    /// </summary>
    static int RankInDeathMatch(EntireHive hive, HiveActor actor, Kills kills)
    {
        var (red, blue) = hive.GetTeamsStatistics(HiveMemory.World.GetPlayersStatistics(kills));
        var isRed = hive.IsRedTeamPlayer(actor);
        var behind = isRed ? blue > red : red > blue;
        var own = ScoreOf(actor);
        return 1 + hive.Players!.Count(other => hive.IsRedTeamPlayer(other) == isRed ? ScoreOf(other).CompareTo(own) > 0 : behind);

        (int Kills, int Survival) ScoreOf(HiveActor player) => (kills.KillsOf(player.Identity), -kills.DeathsOf(player.Identity));
    }

    /// <summary>The player and the weapon on the end screen: the player after a win, otherwise the killer.</summary>
    static (byte Identity, int WeaponDefIndex) GetPlayerPreviewData(byte identity, Kills kills)
    {
        if (kills.PositionOf(identity) == 1) return (identity, GetWeaponDefIndex(identity));
        var killer = kills.KillerOf(identity);
        if (killer is KillerId.Zombie or KillerId.Zone) return (0, -1);

        var weapon = kills.KillerItemDefIndexByTarget(identity);
        var isShown = GameMeta.GetItemDefByIndex(weapon) is { } def && !def.IsTrap();
        return (killer, isShown ? weapon : GetWeaponDefIndex(killer));
    }

    static int GetWeaponDefIndex(byte identity) =>
        HiveMemory.World.GetPlayer(identity)?.GetActiveOrPreviousWeaponDefIndex() ?? -1;

    static void TrackGameMode(byte identity, Tracker tracker)
    {
        if (HiveMemory.Hive is { Mode.Length: > 0 } hive) tracker.Increment(identity, Keys.GameMode, (int)hive.GetMode());
    }

    static void TrackHiveActorAiTypeId(byte identity, Tracker tracker)
    {
        if (HiveMemory.Hive.GetHiveAiTypeId() is var type and not 0) tracker.Increment(identity, Keys.HiveActorAiTypeId, type);
    }

    // A first place also counts as a finish in the top two and the top three.
    static void TrackResults(byte identity, Tracker tracker, int place)
    {
        if (place == 1) tracker.Increment(identity, Keys.FinishFirst, 1);
        if (place <= 2) tracker.Increment(identity, Keys.FinishSecond, 1);
        if (place <= 3) tracker.Increment(identity, Keys.FinishThird, 1);
    }

    /// <summary>The result as it is posted to the backend. Season points have a request of their own.</summary>
    public static MetaGameResult AsMetaGameResult(GameResult result) => new()
    {
        Exp = result.Exp,
        Soft = result.Soft,
        Honor = result.Honor,
        Rating = result.Rating,
        ConsumableReduces = result.Consumables,
        Place = result.Place,
        Statistics = Copy(result.Statistics),
        MatchId = result.HiveId,
        Hard = result.Hard,
        Corns = result.Corns,
    };

    public static PlayerGameResult AsPlayerGameResult(GameResult result) => new()
    {
        Place = result.Place,
        Exp = result.Exp,
        Soft = result.Soft,
        Honor = result.Honor,
        Hard = result.Hard,
        OlympiadPoints = result.OlympiadPoints,
        OlympiadResult = result.OlympiadResult,
        Rating = result.Rating,
        RatingResult = result.RatingResult,
        SeasonPoints = result.SeasonPoints,
        Statistics = Copy(result.Statistics),
        PlayerKillsCount = result.PlayerKillsCount,
        PlayerDeathsCount = result.PlayerDeathsCount,
        PreviewPlayerIdentity = result.PreviewPlayerIdentity,
        PreviewPlayerWeaponDefIndex = result.PreviewPlayerWeaponDefIndex,
        RedTeamKillsCount = result.RedTeamKillsCount,
        BlueTeamKillsCount = result.BlueTeamKillsCount,
        TeamPlace = result.TeamPlace,
    };

    static List<TrackerValue> Copy(List<TrackerValue> statistics) => [.. statistics.Select(s => new TrackerValue(s.Key, s.Value))];

    /// <summary>Copies the backend's figures into the result. Those that the reply lacks keep the server's values.</summary>
    public static void SetPlayerMatchResultResult(GameResult result, PlayerMatchResult answer)
    {
        if (answer.MetaGameResult is { } booked)
        {
            result.Consumables = booked.ConsumableReduces ?? [];
            result.Exp = booked.Exp;
            result.Honor = booked.Honor;
            result.Soft = booked.Soft;
            result.Place = booked.Place;
            result.Statistics = booked.Statistics ?? [];
            result.Rating = booked.Rating;
            result.OlympiadPoints = booked.OlympiadPoints;
        }
        if (answer.OlympiadResult is { } olympiad) result.OlympiadResult = olympiad.FinalPoints;
        if (answer.Player is { } player) result.RatingResult = player.RatingPoints;
    }
}

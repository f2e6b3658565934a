/*
 * Keeps a score per player and week, and turns finished weeks into rankings and prizes. Book
 * writes each match into the saved score of the current week. Standings ranks people by those
 * scores anew on each call, so no place is stored. Collect takes the last edition played, finds
 * the player's row in it, looks up the prizes for that place and hands them out once. The current
 * week follows from the directory's clock, so an edition closes without a call.
 */
using Game.Battle.Core;
using Game.Progression;
using Game.Util;
using LocalBackend.Definitions;
using LocalBackend.Store;

namespace LocalBackend.People;

/// <summary>The weekly competition in the arena and in duels: its points, its standings and its prizes.</summary>
sealed class Olympiad(PeopleDirectory people, GameDefinitions definitions)
{
    const string GoldStatus = "Gold";
    const long PrizeMs = 7 * TimeSpan.MillisecondsPerDay;

    readonly OlympiadFile rules = definitions.Olympiad;

    public Week Current => Week.At(people.Now);

    /// <summary>The last finished edition in which the player took part. Its prizes wait until they are taken.</summary>
    public Week LastPlayed(SavedPlayer saved) =>
        new(saved.Weeks.Keys
            .Where(number => number < Current.Number && saved.Weeks[number].IsInOlympiad)
            .DefaultIfEmpty(Current.Previous.Number)
            .Max());

    /// <summary>Adds a match to the player's week, and returns the olympiad points that it has won.</summary>
    public int Book(SavedPlayer saved, MatchMode? mode, int place, int ratingChange)
    {
        var week = Current;
        var score = saved.Weeks[week.Number] = saved.ScoreIn(week);
        var kept = LastPlayed(saved).Number;
        // Example: in week 100, with week 95 the last one played, weeks 96 to 98 go while 95, 99
        // and 100 stay, so a waiting prize keeps its score. ToList ends the query before the loop
        // removes entries from what it reads.
        foreach (var old in saved.Weeks.Keys.Where(number => number < week.Previous.Number && number != kept).ToList())
            saved.Weeks.Remove(old);
        // Matches of other modes change the weekly rating too, so this comes before the return
        // below.
        score.Rating = Math.Max(0, score.Rating + ratingChange);
        if (mode is not (MatchMode.Arena or MatchMode.Duel)) return 0;

        // Taking part needs no win: one arena or duel match puts the player in the standings,
        // perhaps with 0 points.
        score.IsInOlympiad = true;
        score.Plays++;
        if (place != 1) return 0;
        var points = mode == MatchMode.Arena ? rules.ArenaWin : rules.DuelWin;
        score.Wins++;
        // The player's record gets this week's total, not a sum over weeks: 30 points and a win
        // worth 10 make both values 40.
        saved.Player.OlympiadPoints = score.OlympiadPoints += points;
        return points;
    }

    public OlympiadWrapper Edition(Week week) =>
        new() { SeasonId = week.Number, StartDate = DateOf(week.Start), FinishDate = DateOf(week.End), Prizes = rules.Prizes };

    /// <summary>Everybody who takes part, best first.</summary>
    public IEnumerable<OlympiadPlayer> Standings(Week week) =>
        people.All()
            .Select(person => (Person: person, Score: person.ScoreIn(week)))
            .Where(entry => entry.Score.IsInOlympiad)
            .OrderByDescending(entry => entry.Score.OlympiadPoints)
            .ThenBy(entry => entry.Person.Id, StringComparer.Ordinal)
            .Select((entry, index) => RowOf(entry.Person, entry.Score, week, index));

    public OlympiadPlayer ResultOf(SavedPlayer saved, Week week) =>
        Standings(week).FirstOrDefault(row => row.Id == saved.Id) ?? throw Refusal.NotFound("not played in this edition");

    /// <summary>
    /// FinalPosition counts from 0 and StartPlace from 1. The bands must be in ascending order with
    /// the first at place 1: with bands from 1, 2 and 4, position 2 is place 3 and gets the band
    /// from 2.
    /// </summary>
    public OlympiadReward[] WaitingPrizes(SavedPlayer saved, OlympiadPlayer result) =>
        result.SeasonId != LastPlayed(saved).Number || saved.ScoreIn(LastPlayed(saved)).IsPrizeCollected
            ? []
            : rules.Prizes.Last(band => band.StartPlace <= result.FinalPosition + 1).Rewards!;

    public OlympiadFinalRewards Collect(SavedPlayer saved)
    {
        var edition = LastPlayed(saved);
        var result = ResultOf(saved, edition);
        if (WaitingPrizes(saved, result) is not [_, ..] prizes) throw Refusal.WrongState("no prize is waiting");
        // Marked on the edition's score, where WaitingPrizes looks, so a second call finds nothing
        // and is refused.
        saved.ScoreIn(edition).IsPrizeCollected = true;
        foreach (var prize in prizes) Give(saved, prize);
        return new() { Rewards = prizes, OlympiadResult = result };
    }

    static string DateOf(long unixMs) => RichTime.FromUnixTime(unixMs).ToIsoString();

    static OlympiadPlayer RowOf(Person person, WeekScore score, Week week, int index)
    {
        var row = new OlympiadPlayer(person.Id, person.Profile.UserName, person.Profile.Level)
        {
            RecordId = $"{week.Number}-{person.Id}", CountryCode = person.Profile.CountryCode, SeasonId = week.Number,
            PlaysCount = score.Plays, WinsCount = score.Wins, FinalPosition = index,
        };
        row.ResetPoints(score.OlympiadPoints);
        return row;
    }

    void Give(SavedPlayer saved, OlympiadReward prize)
    {
        switch (prize.Type)
        {
            case RewardType.Hard:
                saved.Player.Hard += prize.Count;
                break;
            case RewardType.Status:
                var (now, end) = (DateOf(people.Now), DateOf(people.Now + PrizeMs));
                // Replaces the whole list, so a new prize restarts the seven days instead of
                // adding to them.
                saved.Player.Statuses = [new() { Name = GoldStatus, CreateAt = now, FinishAt = end }];
                break;
            case RewardType.Boost:
                new Boosters(definitions, saved, people.Now).GrantBoost(PrizeMs);
                break;
        }
    }
}

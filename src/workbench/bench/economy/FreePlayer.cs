/*
 * Plays the days of a player who spends no money, by sending the requests of the game's client to
 * a sandboxed backend. Visit leads through a day: gifts, then rounds of buildings, a match,
 * chests, level rewards and upgrades until the time is up, and the pass at the end. Earn wraps the
 * steps that bring something in and books the change of his balance by source. Send and Ask hand
 * each request to the sandbox to complete. The counts and lists are totals over all visits.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Loadout;
using Game.Meta;
using Game.PassModels;
using Game.Progression;
using Game.Shop;
using GameEngine;
using Workbench.Bench.Balance;
using Workbench.Match;

namespace Workbench.Bench.Economy;

/// <summary>
/// A player who neither pays nor watches adverts, as the backend's routes see him. He takes whatever is free, plays classic matches
/// and makes every upgrade that he can afford, of his oldest guns first.
/// </summary>
/// <param name="nextMatch">Supplies the outcome of his next match.</param>
sealed class FreePlayer(Sandbox game, Func<Player, FairMatch> nextMatch)
{
    /// <summary>What he has gained so far, by where it came from.</summary>
    public Dictionary<string, (long Soft, long Hard)> Income { get; } = [];

    public List<FairMatch> Matches { get; } = [];

    public int ChestsOpened { get; private set; }

    public int TasksDone { get; private set; }

    public int Upgrades { get; private set; }

    /// <summary>How often he wanted to play and had too little food.</summary>
    public int TimesHungry { get; private set; }

    /// <summary>
    /// Each read is a new request and shows him as he is at that moment; keep it in a local to
    /// compare before and after.
    /// </summary>
    public Player Me => Ask<AuthResult>(new GetPlayerRequest()).Player!;

    public Season Season => Ask<BattlePassWrapper>(new GetSeasonsRequest()).CurrentSeason!;

    /// <summary>Plays for about this long: the clock moves on by it. Once a day at most.</summary>
    public void Visit(TimeSpan length)
    {
        // Checked only between rounds, so the last match may run over: with matches of 8 minutes,
        // a visit of 30 starts the fourth at 24 and ends at 32.
        var end = Clock.UtcNow + length;
        Earn("gifts", TakeGifts);
        while (Clock.UtcNow < end)
        {
            Earn("town", CollectBuildings);
            Earn("matches", PlayMatch);
            // The time left can be below zero after the last match. No chest is then short enough,
            // and the longest one is started.
            Earn("chests", () => TendChests(end - Clock.UtcNow));
            Earn("levels", TakeLevelRewards);
            // Left out of Earn, so that the soft spent on upgrades doesn't lower the income.
            UpgradeGuns();
        }
        Earn("pass", TakePassRewards);
    }

    void TakeGifts()
    {
        foreach (var gift in Ask<DailyBonusWrapper>(new GetDailyBonusesRequest()).Bonuses!) Send(new GetDailyBonusRewardRequest(gift.Id));
        foreach (var gift in Ask<NewcomerBonusWrapper>(new GetNewcomerBonusesRequest()).Bonuses!.Where(gift => gift.LeftTime == 0))
            Send(new GetNewcomerRewardRequest(gift.Id));
        Send(new PostRouletteRequest());
        Send(new PostThimbleRequest([]));
        foreach (var box in Ask<Game.ShopModels.ShopItems>(new GetShopRequest()).Data!.Chests!)
            if (box is { HardCost: 0, SoftCost: 0, AdCost: 0 }) Send(new GetChestRequest(new ShopBox(box)));
    }

    void CollectBuildings()
    {
        // Corn stays in its buildings while the barn is full. This is read once, before anything
        // is collected.
        var isBarnFull = Me.Corn >= SampleMatches.Definitions.Common.MaxPlayerCorn;
        foreach (var building in Ask<BuildsWrapper>(new GetBuildsRequest()).Builds!)
            if (building.Count > 0 && !(isBarnFull && building.ResourceType == "corn")) Send(new GetBuildResourceRequest(building.Id));
    }

    void PlayMatch()
    {
        var (me, food, id) = (Me, SampleMatches.Definitions.Common.ClassicCornCost, Guid.NewGuid().ToString());
        // Too little food is only counted; the match is played and booked all the same.
        if (me.Corn < food) TimesHungry++;
        var match = nextMatch(me);
        Matches.Add(match);
        var result = match.Result;
        // The clock moves on before the results are booked, so the backend receives them at the
        // time when the match is over.
        Clock.SetUtc(Clock.UtcNow + match.Round);
        var booking = new MetaGameResult
        {
            MatchId = id, Place = result.Place, Exp = result.Exp, Soft = result.Soft, Honor = result.Honor, Rating = result.Rating,
            Statistics = result.Statistics, Corns = -food,
        };
        Send(new PostResultsRequest(me.PlayerId!, booking, serverAuthorized: true, userGroup: null));
        // Carries the same match id as the booking above.
        Send(new PostPointsRequest(id, new(me.PlayerId!, result.SeasonPoints)));
    }

    /// <summary>He unlocks a chest that he can still open today, or else the one that takes longest.</summary>
    void TendChests(TimeSpan timeLeft)
    {
        // The order matters: opening finished chests frees slots, new chests then fill them, and
        // only then is one chosen to unlock.
        var definitions = SampleMatches.Definitions;
        foreach (var chest in Me.Boxes?.Where(chest => chest.Status == BoxStatus.Unlock) ?? [])
        {
            Send(new GetOpenRequest(chest.Id));
            ChestsOpened++;
        }
        while (CanTakeChest(Me)) Send(new GetSpawnRequest());

        if (Me.Boxes is not [_, ..] chests || chests.Exists(chest => chest.Status == BoxStatus.Processing)) return;
        // With 20 minutes left and chests of 15 minutes and 3 hours, he starts the short one; with
        // 5 minutes left he starts the long one, which can run on until a later visit.
        var byWait = chests.OrderBy(WaitOf).ToList();
        Send(new GetTapRequest((WaitOf(byWait[0]) < timeLeft.TotalMilliseconds ? byWait[0] : byWait[^1]).Id));

        bool CanTakeChest(Player me) =>
            me.VictoryPoints >= definitions.Common.PlayerSpawnBoxPoints && (me.Boxes?.Count ?? 0) < definitions.Chests.Slots;

        long WaitOf(Game.RequestModels.BoxDef chest) => definitions.Chest(chest.BoxType!).UnlocksInMs;
    }

    void TakeLevelRewards()
    {
        foreach (var reward in Me.ProgressRewards!) Send(new GetLevelRewardRequest(reward.Index));
    }

    void TakePassRewards()
    {
        foreach (var task in Season.FreePass.Tasks.Where(task => task is { Available: true, Done: true, Received: false }))
        {
            // Success arrives as an exception with this code, and only then does the task count;
            // any other code passes on to the caller.
            try { Send(new PostTaskPointsRequest(new() { Id = task.Id })); }
            catch (HttpException e) when (e.Code == PostTaskPointsRequest.SuccessCode) { TasksDone++; }
        }
        // Asked for again, because the points of the tasks just handed in can make further levels
        // ready.
        var pass = Season.FreePass;
        foreach (var level in pass.Levels.Where(pass.IsReady)) Send(new GetRewardRequest(level.Id));
    }

    void UpgradeGuns()
    {
        // He is asked for anew after each upgrade, as it changes his soft and the card. Find takes
        // the first card in the list that he can afford, and the loop ends when there is none.
        while (NextUpgrade(Me) is { } card)
        {
            Send(new GetUpdateRequest(card.ItemId));
            Upgrades++;
        }

        static Blueprint? NextUpgrade(Player me) =>
            me.Cards!.Find(card => card.Level < card.MaxLevel && card.CanUpdate && card.CountSoftForNextLevel <= me.Soft);
    }

    /// <summary>
    /// Books the net change: from 100 soft to 130 adds 30 to the source, and a step that spends
    /// more than it gains lowers it. A source seen for the first time starts at zero.
    /// </summary>
    void Earn(string source, System.Action action)
    {
        var before = Me;
        action();
        var (after, (soft, hard)) = (Me, Income.GetValueOrDefault(source));
        Income[source] = (soft + after.Soft - before.Soft, hard + after.Hard - before.Hard);
    }

    void Send(BaseHttpRequest request) => game.Complete(Executor.ExecuteAsync(request));

    T Ask<T>(BaseHttpRequest request) where T : class
    {
        var reply = Executor.ExecuteAsync<T>(request);
        // The sandbox has to complete the reply before its result is read.
        game.Complete(reply);
        return reply.Result!;
    }
}

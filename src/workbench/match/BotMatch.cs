using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Util;

namespace Workbench.Match;

/// <summary>A real match that only bots play, with a record of what happens in it.</summary>
sealed class BotMatch
{
    public const string ByZone = "zone", ByZombies = "zombies";

    readonly HostedMatch match;

    /// <summary>Opens the match and runs it to its start. The definition's person only watches.</summary>
    public BotMatch(HostedMatch match, EntireHive hive)
    {
        this.match = match;
        // In a team of its own, or its mates would wait below it for ever.
        if (hive.IsGameWithAllies()) hive.Players!.First(actor => !actor.IsAi).Team = "spectators";
        match.Open(hive);
        Spectator = Spectator.TakeSeat(match);
        Bots = RenderWorld.GetNpcRenderPlayers().ConvertAll(bot => new BotWatch(bot));
        match.Engine.GetTrigger<KillTrigger>().Listener.Subscribe(kill => Deaths.Add(CauseOf(kill)));
        match.Engine.GetTrigger<TakeTrigger>().Listener.Subscribe(take =>
        {
            if (take.TakeState == TakeState.Apply) Find(take.Emitter)?.NotePickup();
        });
        match.Engine.GetTrigger<AssembleTrigger>().Listener.Subscribe(craft =>
        {
            if (craft.State == ProgressState.Done) Find(craft.Emitter)?.HasCrafted = true;
        });
    }

    public Spectator Spectator { get; }

    public List<BotWatch> Bots { get; }

    /// <summary>The cause of each death: the zone, zombies, or the type of the weapon.</summary>
    public List<string> Deaths { get; } = [];

    public double Seconds => match.World.TimeShift(HiveMemory.Now) / 1000.0;

    /// <summary>The time is up, or only one side has bots left. The spectator keeps the rules from noticing the latter.</summary>
    public bool IsOver => match.Server.Engine is not { Active: true } || (!HiveMemory.IsDeathMatch && SidesLeft <= 1);

    int SidesLeft => Bots.Where(watch => watch.IsAlive)
        .Select(watch => watch.Bot.Player.HiveActor)
        .DistinctBy(actor => actor.Team ?? actor.Id)
        .Count();

    /// <summary>The cause of a death, in the words of <see cref="Deaths"/>.</summary>
    public static string CauseOf(KillTriggerArg kill) => kill.Emitter switch
    {
        KillerId.Zombie => ByZombies,
        KillerId.Zone => ByZone,
        _ => GameMeta.GetItemDefByIndex(kill.ItemDefIndex)!.Type,
    };

    /// <summary>Plays until that second of the match, or until it is over.</summary>
    public void RunTo(double second = double.PositiveInfinity)
    {
        const float Interval = 0.2f;
        while (Seconds < second && !IsOver)
        {
            match.Run(Interval);
            foreach (var watch in Bots) watch.Observe(Interval);
        }
    }

    BotWatch? Find(byte identity) => Bots.Find(watch => watch.Bot.Player.Identity == identity);
}

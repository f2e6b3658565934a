using Game.Battle.Core;

namespace Game.Battle.Server;

/// <summary>
/// Picks the start positions of the players who do not choose their own, each after a random delay, as people would. A pick that falls
/// due after the engine has stopped does nothing.
/// </summary>
static class StartPositions
{
    const float BaseRadius = 10;

    /// <summary>A bot lands at its own point, or near a teammate who has not landed by these rules yet, such as a person.</summary>
    public static void PlaceBots(Engine engine)
    {
        var (hive, world) = (engine.Hive, engine.World);
        var placed = new HashSet<byte>();
        foreach (var bot in world.GetAllPlayers().FindAll(player => player.IsNpc())) Place(bot).Forget();

        async Task Place(Actors.Player bot)
        {
            await Wait.Seconds(Chance.Float(3, 7));
            var position = bot.Orientation.Position3.ToPosition2();
            foreach (var ally in hive.GetAllies(bot.Identity) ?? [])
                if (!placed.Contains(ally.Identity) && world.GetPlayer(ally.Identity) is { } teammate)
                    position = Around(teammate.Orientation.Position3.ToPosition2(), RichRandom.NextRange(30, 60));
            engine.Dispatch(new PositionAction(bot.Identity, position));
            placed.Add(bot.Identity);
        }
    }

    /// <summary>In a death match everybody starts near the team's base.</summary>
    public static void PlaceAtBases(Engine engine)
    {
        foreach (var actor in engine.Hive.Players ?? []) Place(actor).Forget();

        async Task Place(HiveActor actor)
        {
            await Wait.Seconds(Chance.Float(1, 4));
            engine.Dispatch(new PositionAction(actor.Identity, Around(actor.Point.ToPosition2(), BaseRadius)));
        }
    }

    static Position2 Around(Position2 centre, float radius) => (centre.ToVector2() + radius * Chance.InsideUnitCircle()).ToPosition2();
}

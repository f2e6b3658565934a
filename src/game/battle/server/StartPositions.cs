using System.Numerics;
using System.Reactive.Linq;
using Game.Battle.Core;

namespace Game.Battle.Server;

/// <summary>
/// Picks the start positions of the players who do not choose their own, each after a random delay, as people would. A pick that falls
/// due after the engine has stopped does nothing.
/// </summary>
static class StartPositions
{
    const float BaseRadius = 10;
    const int MinAllyRadius = 30, MaxAllyRadius = 60;

    /// <summary>
    /// A bot lands at its own point, or near a teammate who has not landed by these rules yet, such as a person. It picks again when that
    /// person moves away from it.
    /// </summary>
    public static void PlaceBots(Engine engine)
    {
        var (hive, world) = (engine.Hive, engine.World);
        var placed = new Dictionary<byte, Position2>();
        foreach (var bot in world.GetAllPlayers().FindAll(player => player.IsNpc())) Place(bot).Forget();
        engine.GetTrigger<PositionTrigger>().Listener.Where(pick => !placed.ContainsKey(pick.Emitter)).Listen(Follow);

        async Task Place(Actors.Player bot)
        {
            await Wait.Seconds(Chance.Float(3, 7));
            var position = bot.Orientation.Position3.ToPosition2();
            foreach (var ally in hive.GetAllies(bot.Identity) ?? [])
                if (!placed.ContainsKey(ally.Identity) && world.GetPlayer(ally.Identity) is { } teammate)
                    position = Near(teammate.Orientation.Position3.ToPosition2());
            Pick(bot.Identity, position);
        }

        void Follow(PositionTrigger.Arg pick)
        {
            foreach (var ally in hive.GetAllies(pick.Emitter) ?? [])
                if (placed.TryGetValue(ally.Identity, out var position)
                    && Vector2.Distance(position.ToVector2(), pick.Position.ToVector2()) > MaxAllyRadius)
                    Pick(ally.Identity, Near(pick.Position));
        }

        void Pick(byte bot, Position2 position)
        {
            placed[bot] = position;
            engine.Dispatch(new PositionAction(bot, position));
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

    static Position2 Near(Position2 ally) => Around(ally, RichRandom.NextRange(MinAllyRadius, MaxAllyRadius));

    static Position2 Around(Position2 centre, float radius) => (centre.ToVector2() + radius * Chance.InsideUnitCircle()).ToPosition2();
}

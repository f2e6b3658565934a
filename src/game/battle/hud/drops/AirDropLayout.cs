/*
 * Reacts to the state changes of air drops and keeps two arrows turned towards the nearest known
 * one. SetAirDropState records a drop on Notice and forgets it on Disappear, both in the map
 * layout and in a dictionary here, which LateUpdate searches each frame. The arrows are left as
 * they are until InitializePlayerRoot has supplied an object that exists. Announce, run on Notice,
 * plays the aircraft's flight and its sound.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Ui;
using Sequence = GameEngine.Sequence;

namespace Game.Battle.Hud;

/// <summary>Announces the match's air drops, marks them on the map, and points the arrows at the nearest one.</summary>
public sealed class AirDropLayout : ViewBehaviour
{
    const int TipDelay = 3;
    const float FlightStart = -300, FlightEnd = 150;

    /// <summary>
    /// Holds a drop by id from Notice to Disappear. Landing leaves the entry in place, so the
    /// arrows go on pointing at a drop on the ground.
    /// </summary>
    readonly Dictionary<int, Vector3> airDropPositions = [];
    SceneObject? playerRoot;
    Tween? announcement;

    /// <summary>The aircraft that flies by.</summary>
    public required Element AirDropIndicatorImage { get; init; }

    public required AudioSource AudioSource { get; init; }
    public required ZoneIndicatorLayout ZoneIndicatorLayout { get; init; }
    public required PlayerMapLayout PlayerMapLayout { get; init; }
    public required GameTipLayout GameTipLayout { get; init; }

    public void InitializePlayerRoot(SceneObject? playerRoot) => this.playerRoot = playerRoot;

    /// <param name="emitter">The player who opened the drop, or 0.</param>
    public void SetAirDropState(HiveAirDrop airDrop, MapEntityState state, byte emitter)
    {
        switch (state)
        {
            case MapEntityState.Notice:
                var position = airDrop.Position.ToVector3();
                PlayerMapLayout.AddAirDropPlace(airDrop.Id, position);
                // A repeated notice for the same id keeps the first position, where Add would
                // throw.
                airDropPositions.TryAdd(airDrop.Id, position);
                Announce();
                GameTipLayout.Show(GameTipType.AirDrop, TipDelay);
                break;
            case MapEntityState.Land:
                GameTipLayout.Show(GameTipType.LootBoxesSpotted);
                break;
            case MapEntityState.Disappear:
                PlayerMapLayout.RemoveAirDropPlace(airDrop.Id);
                airDropPositions.Remove(airDrop.Id);
                if (emitter != 0) GameTipLayout.Show(GameTipType.GetAirDrop, HiveMemory.Hive.GetPlayer(emitter)?.DisplayName);
                else GameTipLayout.Show(GameTipType.LootBoxesSpotted);
                AudioSource.PlaySound(Sound.AnyNotification, AudioExtensions.DefaultSoundRange);
                break;
        }
    }

    protected override void LateUpdate()
    {
        if (!playerRoot.Exists()) return;
        var player = playerRoot.Position;
        // With no drops, nearest stays at the origin and the angle has no meaning. The HasAirDrops
        // flag goes along with it to tell the arrows so.
        var (nearest, least) = (Vector3.Zero, float.MaxValue);
        foreach (var position in airDropPositions.Values)
        {
            // Squared distances sort like real ones without a root: 3 and 4 units compare as 9 and
            // 16.
            var distance = Vector3.DistanceSquared(position, player);
            if (distance < least) (nearest, least) = (position, distance);
        }
        var angle = MapSpace.ArrowAngle(player, nearest);
        ZoneIndicatorLayout.UpdateAirDropArrowDirection(PlayerMapLayout.HasAirDrops, angle);
        PlayerMapLayout.UpdateAirDropArrowDirection(PlayerMapLayout.HasAirDrops, angle);
    }

    void Announce()
    {
        var aircraft = AirDropIndicatorImage;
        // The fade-in starts from the present opacity, so a notice during an earlier flight goes
        // on from, say, 0.4 to 1 without a blink.
        var opacity = aircraft.Opacity;
        aircraft.X = FlightStart;
        // An earlier flight has to stop first, or two sequences would write X and Opacity at once.
        announcement?.Kill();
        // The fade-out starts at 5 seconds and lasts 2, so it ends with the 7-second flight and
        // leaves the aircraft invisible for the next notice.
        announcement = new Sequence()
            .Then(7, t => aircraft.X = float.Lerp(FlightStart, FlightEnd, t))
            .With(3, t => aircraft.Opacity = float.Lerp(opacity, 1, t))
            .At(5, 2, t => aircraft.Opacity = 1 - t)
            .Run(aircraft);
        AudioSource.PlaySound(Sound.AirDropNotification, AudioExtensions.DefaultSoundRange);
    }
}

/*
 * Turns the placeholders and densities of the loot definitions into concrete items and positions
 * for one match. Items joins the equipment dealt to the actors with the frames and heaps scattered
 * over the map, while Chests and AirDrops choose places from the map plan. All of them draw from
 * the one Random passed in, so the order of calls and draws decides what a seed yields. The actors
 * must have their starting points before Items is called, because frames are laid near them.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Content;
using Game.Util;
using GameEngine;
using LocalBackend.Definitions;

namespace LocalBackend.Matches;

/// <summary>Draws the items, chests and air drops of one match. The first of the actors is the person.</summary>
sealed class LootPlan(GameDefinitions definitions, ModeEntry rules, MapPlan plan, List<HiveActor> actors, Random random)
{
    const float HeapRadius = 0.5f;

    /// <summary>The area that densities are given for.</summary>
    const float DensityArea = 100 * 100;

    readonly LootFile figures = definitions.Loot;
    /// <summary>
    /// The person's level decides which guns can be drawn, also for items that others will pick up.
    /// </summary>
    readonly GunEntry[] openGuns = definitions.GunsOpenAt(actors[0].Level);

    /// <summary>
    /// Dealt items come first and so get the lowest numbers; the numbering runs on through the
    /// scattered ones.
    /// </summary>
    public List<HiveItem> Items() =>
    [
        .. Dealt().Concat(Scattered()).Select((item, index) => new HiveItem
        {
            Id = $"item{index + 1}",
            ItemDefId = item.Id,
            Point = new(item.Point.X, item.Point.Y),
        }),
    ];

    public List<HiveChestDrop> Chests() =>
    [
        .. plan.Chests.Randomize(random).Take(rules.Chests).Select((point, index) => new HiveChestDrop
        {
            Id = index + 1,
            Position = new() { X = point.X, Y = point.Y },
            ItemDefIds = Array.ConvertAll(random.Pick(figures.Chests), id => Resolve(id)),
        }),
    ];

    public List<HiveAirDrop> AirDrops(ZonePlan zone, float timeScale) =>
    [
        .. figures.AirDrops.Take(rules.AirDrops).Select((times, index) =>
        {
            var starts = (long)(times.Starts * timeScale);
            // A small time scale can truncate both times to the same second. Starts 60 and Lands
            // 90 at a scale of 0.01 both become 0, and this makes the landing 1. DisappearAfter
            // keeps the same distance from the landing.
            var lands = Math.Max(starts + 1, (long)(times.Lands * timeScale));
            var (center, radius) = zone.SafeUntil(lands);
            var inside = plan.AirDrops.Where(point => Vector2.Distance(point, center) < radius);
            // If no drop point lies within the circle that is safe until the landing, the final
            // place nearest to its centre serves instead.
            var point = inside.Count > 0 ? random.Pick(inside) : plan.FinalCircles.NearestTo(center);
            return new HiveAirDrop
            {
                Id = index + 1,
                StartAfter = starts,
                LandAfter = lands,
                DisappearAfter = Math.Max(lands + 1, (long)(times.Disappears * timeScale)),
                Position = new() { X = point.X, Y = point.Y },
                ItemDefIds = Array.ConvertAll(figures.AirDrop, id => Resolve(id, figures.AirDropGunLevel)),
            };
        }),
    ];

    /// <summary>Starting equipment lies at the origin, in whole rounds: the rules deal it out to the actors in turn.</summary>
    IEnumerable<(string Id, Vector2 Point)> Dealt()
    {
        foreach (var (id, rounds) in rules.Dealt)
            for (var round = 0; round < rounds; round++)
            {
                // In a duel one frame is drawn per round, from the person's guns, and everyone
                // gets that same one. In other layouts this stays null and each actor gets a frame
                // to suit its own slots.
                var duelFrame = rules.Layout == StartLayout.Duel ? FrameFor(actors[0]) : null;
                foreach (var actor in actors) yield return (id == LootFile.AnyFrame ? duelFrame ?? FrameFor(actor) : Resolve(id), default);
            }
    }

    IEnumerable<(string Id, Vector2 Point)> Scattered()
    {
        // The points nearest to the landing places come first, so each of those has a frame close by.
        var frames = actors.Select(actor => plan.Loot.NearestTo(actor.Point.ToVector2()))
            .Concat(plan.Loot.Randomize(random))
            .KeepApart(figures.FrameSpacing);
        foreach (var point in frames) yield return (Resolve(LootFile.AnyFrame), point);

        // Turns a density into a number of heaps for this map. With Size 200 and a Loot factor of
        // 1 the scale is 4, so a density of 1.5 gives 6 heaps, and one of 0.1 rounds to none.
        var scale = rules.Loot * plan.Size * plan.Size / DensityArea;
        var heaps = figures.Heaps.SelectMany(heap => Enumerable.Repeat(heap, (int)MathF.Round(heap.Density * scale))).Randomize(random);
        // Points that already hold a frame are left out, so heaps do not cover them.
        foreach (var (heap, point) in heaps.Zip(random.Cycle([.. plan.Loot.Except(frames)])))
        {
            // Both bounds of Count are inclusive, hence the + 1.
            var count = random.Next(heap.Count[0], heap.Count[1] + 1);
            var turn = random.Next(360);
            for (var i = 0; i < count; i++)
            {
                // Spaces the items evenly on a circle around the point, from a random first angle:
                // four items lie 90 degrees apart. The ground's Z is the map's Y.
                var offset = Directions.OnGround(turn + 360f * i / count) * HeapRadius;
                yield return (Resolve(random.Pick(heap.Items)), point + new Vector2(offset.X, offset.Z));
            }
        }
    }

    /// <summary>Replaces the placeholders of the loot file by an item.</summary>
    string Resolve(string id, int gunLevel = 1) => id switch
    {
        LootFile.AnyGun => random.PickWeighted(openGuns, gun => figures.GunWeights[gun.Type]).ItemId(gunLevel),
        LootFile.AnyFrame => random.NextDouble() < figures.OwnFrames ? FrameFor(actors[0]) : AnyFrame(),
        _ => id,
    };

    string AnyFrame() => random.PickWeighted(definitions.Frames, frame => figures.GunWeights[frame.Key]).Value;

    /// <summary>A frame from which the actor can build one of the guns in its slots.</summary>
    string FrameFor(HiveActor actor)
    {
        // RootFormulaIds holds the slot tokens that Roster copied from the player. When none of
        // them names a known item, the frame is drawn by weight instead.
        var guns = Array.FindAll(definitions.Settings.Items, item => actor.LocalSettings!.RootFormulaIds.Contains(item.Id));
        return guns.Length > 0 ? definitions.Frames[random.Pick(guns).Type] : AnyFrame();
    }
}

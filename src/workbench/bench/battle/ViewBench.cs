/*
 * Times what one viewer costs: cutting his view out of the world with Occlude, comparing it with
 * his last view, and encoding and decoding a snapshot. World fills a world with players, zombies
 * and items at random places and registers it and its hive in HiveMemory before Measure asks for
 * views. The world stays as it is during the runs; only the range of sight changes.
 */
using Game.Battle.Core;
using Game.Battle.Server;
using GameEngine;

namespace Workbench.Bench.Battle;

/// <summary>
/// What each player costs in a logic step: the part of the world that he sees, what changed in it, and the packet with it.
/// </summary>
sealed class ViewBench : Benchmark
{
    const int Players = 50, Zombies = 60, Items = 400;

    public override void Measure(BenchReport report)
    {
        var world = World();
        var viewer = world.Players![0];
        // The view is carried from run to run: each result is what the next run compares with. A
        // range of 1000 covers everything, as the things lie within 100 of the middle.
        var before = world.Occlude(viewer, 1000, 1000);
        report.Time("view and diff, all in sight, nothing changed", () => before = View(before, 1000), new(MeanMs: 0.02));

        // He runs to and fro, so things come into sight and leave it at every step.
        var step = 0;
        // The range alternates between 60 and 61, so what lies between the two enters the view in
        // one run and leaves it in the next.
        report.Time("view and diff, a third in sight, 10 things come and go", () => before = View(before, 60 + step++ % 2),
            new(MeanMs: 0.02));

        // Taken anew with the wide range, since the last view kept above holds only what was near.
        var view = world.Occlude(viewer, 1000, 1000);
        var snapshot = new DynamicWorld(new(0, 60000), view.Players, view.Zombies, null, null, Players, 3);
        report.Time("snapshot encoded", () => Compact.AsCompact(snapshot), new(MeanMs: 0.04));
        var bytes = Compact.AsCompact(snapshot);
        report.Time("snapshot decoded", () => Compact.FromCompact<DynamicWorld>(bytes));
        report.Value("snapshot's size", bytes.Length, "0 B");

        EntireWorld View(EntireWorld previous, float range)
        {
            var next = world.Occlude(viewer, range, range);
            StaticWorldExtensions.GetDiff(previous, next, out _);
            return next;
        }
    }

    static EntireWorld World()
    {
        var hive = new EntireHive
        {
            Mode = "classic",
            Players = [.. Enumerable.Range(1, Players).Select(i => new HiveActor { Identity = (byte)i, Health = 100 })],
        };
        // The hive's actors carry the same identities, 1 to 50, as the players of the world below.
        // Identities are bytes, so a count above 255 would wrap around.
        HiveMemory.CreateOnClient(hive, 1);
        // Ids don't overlap: items have 1 to 400, first guns 1001 to 1050, second guns 2001 to
        // 2050 and medkits from 3001. A player's active weapon is thus the gun in his first slot.
        var world = new EntireWorld
        {
            Players = [.. Enumerable.Range(1, Players).Select(i => new Game.Actors.Player
            {
                Identity = (byte)i, Health = 100, Orientation = Somewhere(), ActiveWeaponId = 1000 + i,
                Doll =
                [
                    new(DollSlotType.Gun1, new(1000 + i, 37, 20)), new(DollSlotType.Gun2, new(2000 + i, 140, 12)),
                    new(DollSlotType.MedKit, new(3000 + i, 1, 0)),
                ],
            })],
            Zombies =
            [
                .. Enumerable.Range(1, Zombies).Select(i => new Zombie { Identity = (byte)i, Health = 60, Orientation = Somewhere() }),
            ],
            Items = [.. Enumerable.Range(1, Items).Select(i => new WorldItem(Somewhere().Position3.ToPosition2(), new(i, i % 200, 20)))],
        };
        HiveMemory.SetWorldOnEmbeddedServer(world);
        return world;

        static Orientation Somewhere()
        {
            var point = Chance.InsideUnitCircle() * 100;
            return new(new(point.X, 0.5f, point.Y), new(Chance.Float(0, 360)), Orientation.State.Move);
        }
    }
}

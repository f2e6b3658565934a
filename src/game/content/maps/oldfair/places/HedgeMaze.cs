/*
 * Lays out a hedge maze from a text plan. LayOut scans the plan twice, along its even rows for
 * east-west hedges and down every third column for north-south ones. Runs turns a scanned line
 * into stretches of hedge and Point turns plan indices into site coordinates, so one stretch
 * becomes one fence. The fountain, signs and props have hand-set positions and do not follow a
 * change of the plan.
 */
using static Game.Content.Maps.OldFair.Greenery;
using static Game.Content.Maps.OldFair.Paints;
using static Game.Content.Maps.OldFair.Props;

namespace Game.Content.Maps.OldFair;

/// <summary>Hedges higher than a head around a fountain. Every corner is an ambush, and the middle is worth it.</summary>
static class HedgeMaze
{
    public static readonly Piece Fountain = new Piece(BuildFountain).Round(3.4f, 0.55f).Round(1.1f, 2.2f).Alive(Spout);

    const float Cell = 4.1f;

    /// <summary>North is up. A cell is three characters wide.</summary>
    static readonly string[] plan =
    [
        "+--+--+--+--+  +--+--+--+",
        "|        |        |     |",
        "+  +--+  +  +--+  +  +  +",
        "|  |           |     |  |",
        "+  +  +--+--+  +--+--+  +",
        "      |           |     |",
        "+--+  +           +  +--+",
        "|     |                  ",
        "+  +--+--+  +--+--+--+  +",
        "|  |        |        |  |",
        "+  +  +--+--+  +--+  +  +",
        "|        |        |     |",
        "+--+--+  +--+--+  +--+--+",
    ];

    static readonly Piece lostVisitor =
        new Piece((b, _, _) => b.Within(new(0, 0.3f, 0), 0, _ => b.Skull(), 30, 15, 0.35f)).With(Balloons, 0.6f, 0);

    public static void LayOut(Site site)
    {
        site.Pave(Region.Box(0, 0, 8 * Cell + 3, 6 * Cell + 3), Gravel);
        site.Pave(Region.Oval(0, 0, 6.4f, 3.3f), RoseSetts);
        // The first row gives the runs 0 to 12 and 15 to 24, which leaves a gap one cell wide,
        // from x = 0 to 4.1.
        for (var row = 0; row < plan.Length; row += 2)
            foreach (var (from, to) in Runs(plan[row])) site.Fence(Barriers.Hedge, Point(from, row), Point(to, row));
        // A column is read by taking the same index from each line, so the lines must be equally
        // long, trailing spaces included; a shorter one would throw.
        for (var column = 0; column < plan[0].Length; column += 3)
            foreach (var (from, to) in Runs(string.Concat(plan.Select(line => line[column]))))
                site.Fence(Barriers.Hedge, Point(column, from), Point(column, to));
        site.Put(Fountain, 0, 0.2f);
        site.Put(Pieces.Bench, -4.6f, 2.9f);
        site.Put(Pumpkins, 6.4f, 2.6f);
        site.Put(lostVisitor, -6.4f, -1.6f);
        site.Put(lostVisitor, 14, -10);
        site.Put(Sign("MAZE", Teal), 2, -14.4f);
        site.Put(Daub("<", 1.2f), -2, -6);
        site.Put(Daub(">", 1.2f), 6, -6);
        site.Dot(Topiary, (-9.4f, -14.2f), (-3, -14.2f), (18.4f, 1.2f), (18.4f, -5.4f));
    }

    /// <summary>
    /// The middle of the plan, column 12 and row 6, lands on (0, 0). Column 0 gives x = -16.4 and
    /// row 0 gives z = 12.3, since rows count down while z grows northwards.
    /// </summary>
    static (float, float) Point(int column, int row) => ((column / 3f - 4) * Cell, (3 - row / 2f) * Cell);

    /// <summary>The first and last index of each unbroken stretch of hedge in a line of the plan.</summary>
    static IEnumerable<(int From, int To)> Runs(string line)
    {
        var start = 0;
        foreach (var run in line.Split(' '))
        {
            // A lone corner has length 1 and gets no hedge. Two spaces in a row yield an empty
            // run, which still moves start on by one.
            if (run.Length > 1) yield return (start, start + run.Length - 1);
            start += run.Length + 1;
        }
    }

    static void BuildFountain(MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(default, 1.75f, 1.75f, 0.5f, 12, colors.Stone).Disc(new(0, 0.51f, 0), 1.5f, 12, colors.Water);
        b.Cone(default, 0.65f, 0.45f, 1.4f, 8, colors.Stone);
        b.Within(new(0, 1.95f, 0), 0, _ => b.ClownHead(Mint, Teal), pitch: 15, scale: 0.7f);
    }

    static void Spout(SceneObject fountain)
    {
        var mouth = fountain.AddChild("Spout", new Particles
        {
            Rate = 16, IsLooping = true, PlaysAtOnce = true, Lifetime = (0.5f, 0.6f), Speed = (2, 2.3f), Size = (0.14f, 0.22f), Spread = 8,
            Edge = 3, StartColor = Slime,
        });
        mouth.LocalPosition = new(0, 1.75f, -0.65f);
        mouth.LocalRotation = Directions.Euler(62, 180);
    }
}

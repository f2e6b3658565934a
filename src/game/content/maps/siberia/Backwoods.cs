/*
 * Furnishes the forest with small set scenes. LayOut works through fixed spots on the map: Glade
 * reserves the ground at a spot and returns a site centred there, and a scene method then places
 * pieces in coordinates relative to that centre, while two spots take one piece directly. The
 * pieces are static fields wrapping the Build methods below, which model around their own origin
 * with the front towards -z. Moving parts are built about their pivot, and a function of the
 * elapsed seconds gives their position and rotation. LayOut does not place Finds; that array is
 * public so that other code can scatter it.
 */
using System.Numerics;
using static Game.Content.Maps.Siberia.Barriers;
using static Game.Content.Maps.Siberia.Furniture;
using static Game.Content.Maps.Siberia.Paints;
using static Game.Content.Maps.Siberia.Props;
using static Game.Content.Maps.Siberia.Taiga;
using static Game.Content.Maps.Siberia.Vehicles;

namespace Game.Content.Maps.Siberia;

/// <summary>The scenes without a name that a walker comes upon in the forest.</summary>
static class Backwoods
{
    static readonly Color hide = Color.Rgb(0xA9835B), ivory = Color.Rgb(0xEBDDBB);

    /// <summary>
    /// The smoke starts at 3.6, above the hide's top at 3.1 and among the crossed poles that
    /// BuildChum puts there, so a change of height there has to be repeated here.
    /// </summary>
    static readonly Piece chum = new Piece(BuildChum).Round(3.4f, 2.6f).Alive(Ambience.Smoke(new(0, 3.6f, 0), 0.7f));
    static readonly Piece mammoth = new Piece(BuildMammoth) { Variants = 1 }.Box(2.6f, 2.8f, 4.8f);
    static readonly Piece capsule = new Piece(BuildCapsule) { Variants = 1 }.Round(2.6f, 2.4f).Clearing(11, 8, 5, 1);
    static readonly Piece targets = new Piece(BuildTargets).Box(2.6f, 1.7f, 0.4f);
    static readonly Piece shootingMat = new((b, _, _) => b.Mat(default, 1.2f, 2, Green));
    static readonly Piece grave = new Piece(BuildGrave) { Variants = 4 }.Round(0.3f, 1.6f);
    /// <summary>
    /// Has to stay above Finds, as does hikersTent: static fields are initialised in the order they
    /// are written, and Finds reads both while it is being built.
    /// </summary>
    static readonly Piece feeder = new Piece(BuildFeeder).Box(2, 1.9f, 1.2f);
    static readonly Piece hikersTent = new Piece(BuildHikersTent) { Variants = 4 }.Box(2.2f, 1.6f, 2.6f);
    static readonly Piece iceTower = new Piece(BuildIceTower).Round(2.2f, 2.8f);
    static readonly Fence iceWall = Fences.Wall(new(Ice, Pattern.Stones), 1.7f, Snow, 0.7f);

    /// <summary>
    /// The beam pivots at 2.8, which is the top of BuildPumpJack's lattice (0.5 base plus 2.3
    /// height). The sine swings it 16 degrees either way, and one full stroke takes 2π / 1.3, about
    /// 4.8 seconds.
    /// </summary>
    static readonly Piece pumpJack = new Piece(BuildPumpJack).Box(5, 0.6f, 1.6f).Box(1.4f, 2.6f, 1.4f)
        .Moving(BuildWalkingBeam, seconds => (new(0, 2.8f, 0), Directions.Euler(0, 0, MathF.Sin(seconds * 1.3f) * 16)));

    static readonly Piece radome = new Piece(BuildRadome).Round(3.4f, 3.5f);

    /// <summary>
    /// The cups turn at 4.2, just over the 4 high lattice. At 200 degrees a second a turn takes 1.8
    /// seconds.
    /// </summary>
    static readonly Piece windMast = new Piece((b, _, _) => b.Lattice(default, 1, 0.3f, 4, 4, Red, 0.1f)).Round(1, 0.9f)
        .Moving(BuildWindCups, seconds => (new(0, 4.2f, 0), Directions.Yaw(seconds * 200)));

    /// <summary>Small enough to be scattered wherever there is room.</summary>
    public static readonly Piece[] Finds =
    [
        Piece.Group().With(feeder, 0, 0.6f).With(Reindeer, 0.4f, -1.3f, 120),
        Piece.Group().With(hikersTent, -0.8f, 0.4f, -15).With(Campfire, 1.7f, -1.2f) with { FacesCamera = true },
        Piece.Group().With(Snowmobile, 0, -0.9f, 80).With(Tarp, 0, 0.8f),
        Piece.Group().With(Firewood, 0, 0.5f).With(Sledge, 0.2f, -0.9f, 80) with { FacesCamera = true },
        Piece.Group().With(Van, 0, 0).With(SnowHeap, 0.6f, 1),
        Piece.Group().With(DrumStack, 0, 0).With(Drum, 1.4f, -0.4f),
        LogStack, Reindeer, Snowman with { FacesCamera = true },
    ];

    public static void LayOut(Site map)
    {
        Herders(Glade(map, -37, -23, 11));
        Loggers(Glade(map, -18, -103, 10));
        Excavation(Glade(map, 104, 68, 9));
        WeatherStation(Glade(map, 107, 98, 8));
        Trapper(Glade(map, -110, 84, 8));
        OilWell(Glade(map, 58, -103, 8));
        ShootingRange(Glade(map, -115, -102, 8));
        Graveyard(Glade(map, -114, -49, 6));
        IceFort(Glade(map, -30, 52, 6));
        // The capsule's model has its canopy 6.5 to the +x side, so it is put at -4 to bring the
        // pair roughly to the middle: the canopy's centre lands at 2.5 and its far hem at about
        // 5.1, within the radius of 6.
        Glade(map, -42, -112, 6).Put(capsule, -4, 0);
        Glade(map, 46, 113, 6).Put(Cantonment.Tent, 0, 0, 80);
    }

    /// <summary>
    /// Reserves the ground before a scene is laid on it. The oval is shallower than it is wide and
    /// sits one unit towards -z of the returned origin: Herders, at (-37, -23) with radius 11,
    /// keeps an oval around (-37, -24) with radii 11 and 9.35.
    /// </summary>
    static Site Glade(Site map, float x, float z, float radius)
    {
        map.KeepClear(Region.Oval(x, z - 1, radius, radius * 0.85f));
        return map.At(x, z);
    }

    static void Herders(Site site)
    {
        site.Pave(Region.Blot(0, 0, 8, 5), PackedSnow);
        site.Put(chum, -5, 3, -25);
        site.Put(chum, 0.5f, 5);
        site.Put(chum, -7, -3, -60);
        site.Put(Campfire, -1.5f, -1);
        site.Put(Sledge, 1, -4.5f, 100);
        site.Put(Reindeer, -2, -4.8f, 85);
        site.Dot(Reindeer, (6, 2), (8, -0.5f), (5.5f, -2));
        site.Fence(Fences.Rails, (4, 4), (9, 4), (10.5f, -1), (8, -5));
    }

    static void Loggers(Site site)
    {
        site.Pave(Region.Blot(0, 0, 8, 5), new(0xC2B193));
        // The load is the ordinary log stack drawn through its own model function, turned a
        // quarter so that the logs lie along the truck and shrunk to 0.85 to fit the bed.
        site.Put(Truck(Green, (b, c, d) => b.Within(default, 90, _ => LogStack.Model(b, c, d), scale: 0.85f)), 4, 1, 60);
        site.Put(LogStack, -4, 4, -10);
        site.Put(LogStack, -5, -3, 25);
        site.Put(Brazier, 0, -3);
        site.Dot(FallenTrunk, (5, -5), (2, 6.5f));
        site.Dot(Pieces.Stump, (-9, 1), (9, -3), (-1, -6), (8, 6), (-8, 6), (-1, 1.5f));
    }

    static void Excavation(Site site)
    {
        site.Pave(Region.Blot(0, 1, 6, 4.5f), new(0x8B7868));
        site.Put(mammoth, 0.5f, 2, 55);
        site.Put(hikersTent, -6.5f, 3, -20);
        site.Put(Crates, 6.5f, 3, 20);
        site.Put(Table, -4.5f, -3);
        site.Put(StreetLamp, 4, 5.5f);
        site.Fence(Fences.Rails, (0, -4), (5, -3.5f), (6.5f, 0));
    }

    static void WeatherStation(Site site)
    {
        site.Pave(Region.Box(0, 1, 11, 7), Slabs);
        site.Put(radome, -2.5f, 2.5f);
        site.Put(windMast, 3, 1.5f);
        site.Put(DrumStack, 5.5f, 4.5f);
        site.Put(Snowcat, -4, -4, 100);
    }

    static void Trapper(Site site)
    {
        site.Put(Village51.Cabin, 0, 4);
        site.Put(Firewood, -5, 2, 90);
        site.Put(Campfire, -1.5f, -3.5f);
        site.Put(Snowmobile, 4.5f, -3, 40);
    }

    static void OilWell(Site site)
    {
        site.Pave(Region.Blot(0, 0, 6.5f, 5), Slush);
        site.Put(pumpJack, -1, 2.5f);
        site.Put(pumpJack, 1.5f, -4, 180);
        site.Put(DrumStack, 5, 3);
        // The stains belong on the slush laid above, hence onPaving.
        site.Strew(Region.Circle(0, 0, 5), 2.5f, [OilStain], onPaving: true);
    }

    /// <summary>
    /// Shooters lie at z -4.5 behind the sandbags at -2.8 and face the targets at z 5. Both rows
    /// share the same end points and count, so each mat lines up with a target; change them
    /// together.
    /// </summary>
    static void ShootingRange(Site site)
    {
        site.Pave(Region.Box(-0.8f, 0, 13, 12), PackedSnow);
        site.Road(SkiTrail, 1.2f, (0, 20), (7, 8), (7, -6), (0, -9), (-6, -14));
        site.Row(targets, 3, (-4.5f, 5), (3, 5));
        site.Row(shootingMat, 3, (-4.5f, -4.5f), (3, -4.5f));
        site.Fence(Sandbags, (-5.5f, -2.8f), (4, -2.8f));
        // Draws four lane lines, at x -6.4, -2.65, 1.1 and 4.85. The step of 3.75 equals the
        // spacing of the targets, which puts a target at about the middle of each lane.
        for (var x = -6.4f; x < 6; x += 3.75f) site.Paint(Blue, 0.12f, (x, -2), (x, 4.5f));
        site.Put(Resort.SkiRack, -7, -6, -30);
    }

    static void Graveyard(Site site)
    {
        site.Row(grave, 4, (-4, 2.5f), (4, 2), 5);
        site.Row(grave, 3, (-3, -1.5f), (3, -1.2f), -5);
        // The points run around the back and both sides and are not joined up, which leaves the -z
        // side open as the entrance.
        site.Fence(Palings, (-6, -1), (-6, 4.5f), (6, 4.5f), (6, -1));
    }

    static void IceFort(Site site)
    {
        // The two walls stop at x -1.3 and 1.3, leaving a gateway 2.6 wide between them, and the
        // towers below cover the two corners at z 3.
        site.Fence(iceWall, (-4, -2), (-4, 3), (-1.3f, 3));
        site.Fence(iceWall, (1.3f, 3), (4, 3), (4, -2));
        site.Row(iceTower, 2, (-4.3f, 3), (4.3f, 3));
        site.Row(Snowman, 2, (-7, -3), (7, -2));
    }

    /// <summary>
    /// The red band has to follow the slope of the hide and stay just outside it: at height 1.2 the
    /// hide's radius is about 1.38 against the band's 1.42, and at 1.55 about 1.18 against 1.22. A
    /// change to the hide's cone would bury or detach the band.
    /// </summary>
    static void BuildChum(MeshBuilder b, Palette colors, Random dice)
    {
        b.Cone(default, 2.1f, 0.25f, 3.1f, 9, dice.Vary(hide, 0.1f)).Cone(new(0, 1.2f, 0), 1.42f, 1.22f, 0.35f, 9, Red);
        b.Cone(default, 2.4f, 1.9f, 0.35f, 9, Snow).Triangle(new(-0.6f, 0.3f, -1.95f), new(0, 1.7f, -1.15f), new(0.6f, 0.3f, -1.95f), Coal);
        // Six poles start 0.5 out from the axis and end 0.4 out on the opposite side, so they
        // cross on the axis at about 3.4 and fan out above the hide.
        for (var angle = 0; angle < 360; angle += 60)
            b.Rod(Directions.OnGround(angle) * 0.5f + new Vector3(0, 2.7f, 0), Directions.OnGround(angle) * -0.4f + new Vector3(0, 4, 0),
                0.05f, OldTimber, 3);
    }

    /// <summary>
    /// Only the front legs are modelled, because the hindquarters disappear into the block of ice,
    /// which begins at z 0.2 and runs back to 2.6.
    /// </summary>
    static void BuildMammoth(MeshBuilder b, Palette colors, Random dice)
    {
        var wool = Color.Rgb(0x7A4E32);
        b.Blob(new(0, 1.7f, 0.3f), new(1.25f, 1.25f, 1.9f), wool, 1, 0.1f, 5, 8, 0.08f)
            .Blob(new(0, 2.4f, -1.5f), new(0.85f, 0.95f, 0.85f), wool, 2);
        b.Rod(new(0, 2.1f, -2.1f), new(0, 1, -2.7f), 0.34f, wool, 6, 0.22f)
            .Rod(new(0, 1.05f, -2.7f), new(0, 0.4f, -2.5f), 0.22f, wool, 6, 0.15f);
        // Describes the +x side alone; Paired supplies its mirror image.
        b.Paired(_ =>
        {
            Vector3[] tusk = [new(0.4f, 1.9f, -2), new(0.8f, 1.2f, -2.8f), new(1, 1.3f, -3.6f), new(0.6f, 2, -4)];
            // Joins neighbouring points, so i starts at 1. Each piece begins as thick as the last
            // one ended: 0.19 to 0.15, then 0.11, then 0.07 at the tip.
            for (var i = 1; i < tusk.Length; i++) b.Rod(tusk[i - 1], tusk[i], 0.23f - i * 0.04f, ivory, 5, 0.19f - i * 0.04f);
            b.Blob(new(0.85f, 2.4f, -1.2f), new(0.2f, 0.55f, 0.42f), wool.Shade(0.8f)).Box(new(0.55f, 2.6f, -2.1f), new(0.14f), Coal);
            b.Cone(new(0.7f, 0, -0.8f), 0.42f, 0.5f, 1.4f, 6, wool);
        });
        b.Stand(new(0, 0, 1.4f), new(3.2f, 2.3f, 2.4f), Ice, 0.8f).SnowCap(new(0, 2.75f, 0.4f), 1.5f, 2, dice);
    }

    static void BuildCapsule(MeshBuilder b, Palette colors, Random dice)
    {
        var canopy = new Vector3(6.5f, 0.02f, 1);
        // Gives a point of the canopy's edge, twelve to the circle. Odd points are drawn in by 12
        // percent for a scalloped hem. Point 12 falls on point 0 again, which closes the last
        // triangle; this needs 30 times the count to make 360 and the count to be even.
        Vector3 Hem(int i) => canopy + Directions.OnGround(i * 30) * new Vector3(2.6f, 0, 3.4f) * (1 - i % 2 * 0.12f);
        b.Stain(default, 2.4f, 2.2f, Slush.Color).Blob(new(0, 1.1f, 0), new(1.4f), Color.Rgb(0x7A6557), 0, 0, 7, 12, 0.1f);
        // The dark rod is thinner but reaches 0.02 further than the cream one, so it shows as an
        // open hatch inside a pale rim.
        b.Rod(new(0, 1.5f, -0.9f), new(0, 1.85f, -1.3f), 0.6f, Cream, 10).Rod(new(0, 1.5f, -0.9f), new(0, 1.87f, -1.32f), 0.44f, Coal, 10);
        b.Rod(new(-0.4f, 2.3f, 0), new(-1, 3.6f, 0.2f), 0.03f, Steel, 3);
        for (var i = 0; i < 12; i++)
        {
            b.Triangle(Hem(i + 1), canopy + new Vector3(0, 0.3f, 0), Hem(i), i % 2 == 0 ? Orange : Cream);
            // Cords go to points 7 to 11 only, five of the twelve, and meet at one spot on the
            // capsule.
            if (i > 6) b.Rod(new(1.1f, 1.6f, 0), Hem(i), 0.025f, Iron, 3);
        }
    }

    static void BuildTargets(MeshBuilder b, Palette colors, Random dice)
    {
        // The layers step forward from the stand's face at -0.2: the panel at -0.21, then the
        // black discs at -0.23. On equal depths they would flicker through one another.
        b.Stand(default, new(2.6f, 1.7f, 0.4f), Blue, cap: Snow).Panel(new(0, 1.1f, -0.21f), 2.4f, 0.7f, Cream);
        for (var i = -2; i <= 2; i++) b.Rod(new(i * 0.46f, 1.1f, -0.23f), new(i * 0.46f, 1.1f, 0), 0.18f, Coal, 8);
    }

    /// <summary>
    /// The cross leans by up to 9 degrees about its foot, while the mound stays outside the tilted
    /// block and so lies level.
    /// </summary>
    static void BuildGrave(MeshBuilder b, Palette colors, Random dice) => b
        .Mound(new(0, 0, -0.9f), new(1, 0.3f, 1.8f), Snow, dice)
        .Within(default, 0, _ => b
            .Stand(default, new(0.16f, 1.7f, 0.14f), OldTimber)
            .Stand(new(0, 1.1f, 0), new(0.9f, 0.14f, 0.16f), OldTimber, cap: Snow)
            .Paired(_ => b.Beam(new(0, 1.75f, 0), new(0.55f, 1.25f, 0), 0.1f, Teal)), roll: dice.Between(-9, 9));

    static void BuildFeeder(MeshBuilder b, Palette colors, Random dice) => b
        .Paired(_ => b.Stand(new(0.95f, 0, 0), new(0.16f, 1.8f, 0.16f), OldTimber))
        .CladBox(new(0, 0.4f, 0), new(1.8f, 0.7f, 1.1f), new(Timber, Pattern.Boards), dice, new(Yellow.Shade(0.85f)))
        .Roof(new(0, 1.7f, 0), new(2.4f, 0.55f, 1.5f), OldTimber)
        .Roof(new(0, 1.95f, 0), new(2.3f, 0.4f, 1), Snow);

    /// <summary>
    /// Roof is turned a quarter to bring a gable to the front. That gable ends at z -1.35, so the
    /// dark doorway at -1.37 lies just before it.
    /// </summary>
    static void BuildHikersTent(MeshBuilder b, Palette colors, Random dice) => b
        .Within(default, 90, _ => b.Roof(default, new(2.7f, 1.75f, 2.7f), dice.Any([Orange, Yellow, Teal])))
        .Triangle(new(-0.6f, 0, -1.37f), new(0, 1.4f, -1.37f), new(0.6f, 0, -1.37f), Coal)
        .Mound(default, new(3.4f, 0.25f, 3), Snow, dice);

    static void BuildIceTower(MeshBuilder b, Palette colors, Random dice) => b
        .Banded(default, new(0, 2.6f, 0), 1.1f, 5, Ice, DeepIce, 8)
        .Cone(new(0, 2.6f, 0), 1.35f, 0, 1.4f, 8, Ice)
        .Pennant(new(0, 4.3f, 0), 0.8f, 0.4f, Red);

    static void BuildPumpJack(MeshBuilder b, Palette colors, Random dice) => b
        .Stand(default, new(5, 0.5f, 1.6f), Concrete)
        .Lattice(new(0, 0.5f, 0), 1.4f, 0.4f, 2.3f, 2, Blue)
        .Stand(new(1.8f, 0.5f, 0), new(1.1f, 0.6f, 0.9f), Blue)
        .Rod(new(-2.3f, 0.5f, 0), new(-2.3f, 2.6f, 0), 0.06f, Steel);

    /// <summary>
    /// Built around the pivot, with the red head at -x over the fixed rod of BuildPumpJack. At rest
    /// the head overlaps the rod's top by 0.6, and the swing lifts it by about 2.15 × sin 16° =
    /// 0.59, so the two barely part at the top of the stroke.
    /// </summary>
    static void BuildWalkingBeam(MeshBuilder b) => b
        .Box(default, new(4.2f, 0.35f, 0.35f), Yellow)
        .Box(new(-2.15f, -0.1f, 0), new(0.55f, 1.4f, 0.5f), Red, 0.6f)
        .Box(new(1.9f, -0.2f, 0), new(0.7f, 0.8f, 0.7f), Iron);

    /// <summary>
    /// The ball is sunk into the drum: it reaches down to 0.9, and at the drum's top of 1.8 its
    /// radius is about 1.62, inside the drum's 1.7.
    /// </summary>
    static void BuildRadome(MeshBuilder b, Palette colors, Random dice) => b
        .Banded(default, new(0, 1.8f, 0), 1.7f, 3, Red, Cream, 10)
        .Blob(new(0, 2.8f, 0), new(1.9f), Cream, 0, 0, 6, 10, 0.06f);

    static void BuildWindCups(MeshBuilder b)
    {
        for (var angle = 0; angle < 360; angle += 120)
            b.Beam(default, Directions.OnGround(angle) * 0.8f, 0.06f, Iron).Blob(Directions.OnGround(angle) * 0.8f, new(0.22f), Orange);
    }
}

/*
 * Lays out the whole arena through LayOut, which MapDesign receives as a delegate. LayOut paves
 * the ground first, then creates the named places and gives each to a method that dresses it in
 * coordinates relative to that place's centre. Furnish then puts the same arrangement into all
 * four quarters, with different pieces of equal footprint, and the stands and the loose litter
 * follow. Whatever blocks movement has to be placed in mirrored positions, since the design is
 * declared symmetrical. Later paving covers earlier paving, so the order of the Pave calls
 * matters.
 */
using static Game.Content.Maps.Coliseum.ArenaColors;
using static Game.Content.Maps.Modelling;

namespace Game.Content.Maps.Coliseum;

/// <summary>
/// A desert arena with a base in the west and one in the east, three lanes and a contested middle. Its solids are mirrored across both
/// axes, so that it is the same for both sides even under a camera that looks north. Only the looks differ from quarter to quarter.
/// </summary>
public static class ColiseumMap
{
    /// <summary>
    /// The centres of the bases, the outer lanes and the quarters, measured from the middle of the
    /// arena. Signs are added where they are used.
    /// </summary>
    const float BaseX = 27, LaneZ = 19.5f, QuarterX = 13.5f, QuarterZ = 18;

    /// <summary>
    /// Static fields are set in the order of the text, so flagstones and gravel do not have their
    /// values yet when this one is made. LayOut reads them and must therefore run only after the
    /// class is initialised.
    /// </summary>
    public static readonly MapDesign Design = new(MapPlans.Coliseum, 80, Desert, Afternoon, LayOut)
    {
        Outline = Stands.Floor,
        IsSymmetrical = true,
    };

    static readonly Surface flagstones = new(0xA08A72, Pattern.Cobbles with { Width = 1.5f, Height = 1.1f });
    static readonly Surface gravel = new(0xBBA883);

    /// <summary>What stands in one quarter of the arena. Each piece has the footprint that it is named after.</summary>
    sealed record Quarter(int X, int Z, Piece Basin, Piece Monument, Piece Bulk, Piece Pole, Piece Clutter);

    static void LayOut(Site map)
    {
        map.Arena(Stands.RadiusX + 1, redBase: (-BaseX, 0), duelPoint: (-19, 0));
        LayOutGround(map);
        LayOutMiddle(map.Place("Champion", 0, 0, 11, Richness.Rich, zombies: 4));
        LayOutBase(map.Place("Red Gate", -BaseX, 0, 9, zombies: 0), side: -1, Red, Mosaics.Swords);
        LayOutBase(map.Place("Blue Gate", BaseX, 0, 9, zombies: 0), side: 1, Blue, Mosaics.Trident);
        LayOutColossus(map.Place("Colossus", 0, LaneZ + 2, 7, Richness.Rich, zombies: 2));
        LayOutBoneyard(map.Place("Boneyard", 0, -LaneZ - 2, 7, Richness.Rich, zombies: 0));
        LayOutBaths(map.Place("Baths", -QuarterX, QuarterZ, 7, zombies: 2));
        LayOutGarden(map.Place("Garden", QuarterX, QuarterZ, 7, zombies: 2));
        LayOutLionPit(map.Place("Lion Pit", -QuarterX, -QuarterZ, 7, zombies: 0));
        LayOutRacetrack(map.Place("Racetrack", QuarterX, -QuarterZ, 7, zombies: 0));

        // The two numbers are the signs of x and z, so (-1, 1) is the north-west. Each set matches
        // the place that was created at the same corner above: the bath goes with Baths, the lion
        // pit with Lion Pit.
        Furnish(map, new(-1, 1, Gardens.Bath, Statues.WaterBearer, Statues.ColossusFoot, Gardens.Cypress, Gardens.Amphorae));
        Furnish(map, new(1, 1, Gardens.Parterre, Statues.Orator, Statues.ColossusFist, Gardens.Palm, Gardens.Planter));
        Furnish(map, new(-1, -1, Beasts.LionPit, Beasts.FeedBarrels, Beasts.CageWagon, Beasts.SkullPole, Beasts.Trough));
        Furnish(map, new(1, -1, Races.Spina, Races.TurningPost, Races.Chariot, Races.FinishFlag, Races.SpareWheels));

        Stands.LayOut(map);
        map.Beyond(6, [Pieces.Palm, Pieces.Palm, Pieces.Boulder, Pieces.Rock, Pieces.Rock, Ruins.Drums]);
        map.Strew(map.Everywhere, 2.5f, [Litter.DryGrass, Litter.Ripples, Litter.Ripples, Pieces.Pebbles, Ruins.Chips]);
        map.Strew(map.Everywhere, 4.6f, [Litter.Arrows, Litter.Shards, Litter.Footprints, Litter.Arrows]);
    }

    static void LayOutGround(Site map)
    {
        map.Tint(Region.Oval(0, 0, 60, 60), Color.Rgb(0xCFA670));
        map.Tint(map.Everywhere, Color.Rgb(0xAB7A4C), 3);
        map.Tint(Region.Oval(0, 0, Stands.RadiusX - 3, Stands.RadiusZ - 3), Desert.Grass[1], 4);
        map.Pave(Region.Box(0, 0, 2 * Stands.RadiusX, 4.4f), flagstones);
        map.Pave(Region.Box(0, 0, 3.3f, 30), flagstones);
        // These patches lie under the arcades, which Furnish puts at 13, 11 in each quarter.
        foreach (var (x, z) in Corners) map.Pave(Region.Blot(x * 13, z * 11, 4, 2.4f), flagstones);

        // Sand has drifted over the old roads.
        var drift = new Surface(Desert.Grass[1]);
        map.Mirrored.Pave(Region.Blot(17.5f, 2.2f, 2.6f, 1.2f), drift);
        map.Mirrored.Pave(Region.Blot(11.5f, -2.3f, 2, 1), drift);
        map.Mirrored.Pave(Region.Blot(1.2f, 14.6f, 2.2f, 1.4f), drift);
    }

    static void LayOutMiddle(Site middle)
    {
        // Two circles make a border: the tiles cover all but the outer 0.4 of the darker one.
        middle.Pave(Region.Circle(0, 0, 9.4f), new(0x855740));
        middle.Pave(Region.Circle(0, 0, 9), new(0xA8957E, Pattern.Tiles));
        middle.Put(Statues.Champion, 0, 0);
        foreach (var side in Sides) middle.Put(Ruins.FallenPediment, side * 13.5f, 0, 90);
    }

    /// <param name="side">-1 in the west, 1 in the east.</param>
    static void LayOutBase(Site home, int side, Color team, string[] emblem)
    {
        home.Pave(Region.Circle(0, 0, 5.3f), new(Color.Lerp(team, Travertine, 0.35f).Shade(0.8f)));
        home.Pave(Region.Circle(0, 0, 4.9f), new(0xA8957E, Pattern.Tiles));
        home.Put(Mosaics.Medallion(emblem, team).Pictured(), 0, 0);
        // Relative to the base, this comes out at RadiusX from the arena's middle, on the line of
        // the stands. In this method side * x leads outwards to the stands and -side * x inwards
        // to the fight, which makes the two bases mirror images.
        home.Put(Gates.TeamGate(team), side * (Stands.RadiusX - BaseX), 0, side * 90);
        home.Put(Armoury.ShieldWall(team), -side * 5, 0, side * 90);
        Piece lion = Statues.GuardianLion(team), rack = Armoury.WeaponRack(team), banner = Armoury.Standard(team);
        foreach (var flank in Sides)
        {
            home.Put(lion, -side * 4.4f, flank * 5.6f, -side * 90);
            home.Put(rack, side * 1.6f, flank * 6.4f);
            home.Put(Armoury.Brazier, side * 3.9f, flank * 3.4f);
            home.Put(banner, -side * 7.2f, flank * 11);
            // As large as the roofed area of the pavilion that stands on it: 4.4 + 1 by 3.4 + 1.
            home.Pave(Region.Box(-side * 2, flank * 11.6f, 5.4f, 4.4f), flagstones);
            home.Put(Armoury.Pavilion(team), -side * 2, flank * 11.6f);
        }
    }

    static void LayOutColossus(Site place)
    {
        place.Pave(Region.Blot(0, -1, 5, 4.4f), flagstones);
        place.Pave(Region.Box(0, 3.6f, 3.4f, 5), new(Gold.Shade(0.8f)));
        // The purple carpet leaves a gold edge of 0.25 at the left and right and 0.2 at the
        // southern end. In the north both end at 6.1.
        place.Pave(Region.Box(0, 3.7f, 2.9f, 4.8f), new(Purple));
        // The place is at z 21.5, so the head stands at 19.5, in the lane. The boneyard's skull,
        // at 2 from -21.5, stands at -19.5 and mirrors it, so the two must be moved together.
        place.Put(Statues.ColossusHead, 0, -2);
        // Cancels the place's own offset of LaneZ + 2, so that the box stands exactly at RadiusZ.
        // The beast gate does the same in the south with the signs reversed.
        place.Put(Gates.EmperorsBox, 0, Stands.RadiusZ - LaneZ - 2);
        place.Strew(Region.Circle(0, -2, 7), 1.7f, [Ruins.Chips], onPaving: true);
        place.Strew(Region.Box(0, 3.5f, 10, 4), 1.1f, [Litter.Roses], onPaving: true);
    }

    static void LayOutBoneyard(Site place)
    {
        place.Tint(Region.Blot(0, 0, 8, 6), Color.Rgb(0x946645), 4);
        place.Put(Beasts.MammothSkull, 0, 2);
        place.Put(Beasts.BuriedRibs.Pictured(), 0, -2.6f, 8);
        place.Put(Gates.BeastGate, 0, LaneZ + 2 - Stands.RadiusZ, 180);
        place.Strew(Region.Circle(0, 1, 8), 2.1f, [Litter.Bones]);
    }

    static void LayOutBaths(Site place)
    {
        place.Pave(Region.Box(0, -0.6f, 9.8f, 8.2f), new(0x4F8C94));
        place.Pave(Region.Box(0, -0.6f, 9.2f, 7.6f), new(0xA3A79E, Pattern.Tiles with { Width = 0.7f, Height = 0.7f }));
        place.Put(Mosaics.Panel(Mosaics.Fishes, Color.Rgb(0x3F8796)).Pictured(), 0, -3.05f);
        place.Put(Gardens.Towels, -3.7f, 0.3f, 12);
        place.Put(Gardens.Towels, 3.7f, -0.6f, 170);
    }

    static void LayOutGarden(Site place)
    {
        var lawn = Region.Curve((-5.4f, -4.4f), (-5.4f, 3), (-3, 6), (3.4f, 4.4f), (7.6f, 0.6f), (6, -4.8f));
        place.Tint(lawn, Color.Rgb(0x6B923F), 3);
        place.Pave(lawn, new(0x5F9040, Pattern.Furrows with { Width = 1.1f, Height = 20, Alternation = 0.08f }));
        // The basin that Furnish puts here is 5.4 by 3.2, which leaves a gravel walk of 0.8 all
        // round it.
        place.Pave(Region.Box(0, 0, 7, 4.8f), gravel);
        place.Pave(Region.Box(0, -0.6f, 1.5f, 11), gravel);
        // Counts the colours backwards, while the parterre counts them forwards over the same
        // corners. A bed thus never has the colour of the parterre's nearest quarter: corner 0 has
        // colour 3 outside and 0 inside.
        foreach (var (i, (x, z)) in Corners.Index()) place.Put(Gardens.FlowerBed(3 - i), x * 2.4f, z * 3.45f);
        foreach (var side in Sides) place.Put(Gardens.FlowerBed(side + 1), side * 4.5f, 0.7f, 90);
        place.Put(Gardens.Peacock, -4.8f, -2.6f);
    }

    static void LayOutLionPit(Site place)
    {
        place.Pave(Region.Blot(0, 0, 5.6f, 4.2f), new(0x836B5A, Pattern.Cobbles));
        place.Put(Beasts.Grate, -1.6f, -3.6f, 6);
        place.Put(Beasts.Grate, 2.4f, 3.4f, -4);
        place.Strew(Region.Circle(0, 0, 7), 1.6f, [Litter.Hay, Litter.Hay, Litter.Bones, Litter.PawPrints], onPaving: true);
    }

    static void LayOutRacetrack(Site place)
    {
        place.Pave(Region.Oval(0, 0, 6.2f, 4.9f), new(Linen.Shade(0.9f)));
        place.Pave(Region.Oval(0, 0, 6, 4.7f), new(0x9E5A3E));
        // The lane lines are ovals of 4.9 by 3.6 and 3.8 by 2.5. Closed is needed to draw the last
        // stretch back to the start.
        foreach (var lane in new[] { 1.1f, 2.2f })
            place.Paint(Color.Rgb(0xCFA780), 0.1f, [.. Region.Oval(0, 0, 6 - lane, 4.7f - lane).Closed().Select(at => (at.X, at.Y))]);
        place.Put(Races.FinishLine.Pictured(), 0, -3.15f);
    }

    static void Furnish(Site map, Quarter quarter)
    {
        // Takes coordinates for the north-east and mirrors them by the quarter's signs. One
        // reflection reverses a turn and two restore it, hence the product: the bulk's yaw of 14
        // becomes -14 in the north-west and is 14 again in the south-west.
        void Put(Piece piece, float x, float z, float yaw = 0) => map.Put(piece, x * quarter.X, z * quarter.Z, yaw * quarter.X * quarter.Z);

        // Whole columns would hide the middle from the south.
        var column = quarter.Z > 0 ? Ruins.Column : Ruins.Stump;
        Put(column, 7.5f, 3.3f);
        Put(column, 3.3f, 7.5f);
        Put(Armoury.Brazier, 5.9f, 5.9f);
        Put(Ruins.Drums, 11.8f, 6.2f, 25);
        Put(Ruins.Arcade, 13, 11);

        // Falls on the centre of the quarter's place, whose own layout method leaves the middle
        // free for it.
        Put(quarter.Basin, QuarterX, QuarterZ);
        Put(quarter.Monument, 20, 15.6f);
        Put(quarter.Bulk, 6, 17.6f, 14);
        Put(quarter.Pole, 17.4f, 22);
        Put(quarter.Pole, 4.6f, 26.2f);
        Put(quarter.Clutter, 13.2f, 23.9f);

        // Both bushes hide the same area, 2.8 by 2.8, so the choice changes the looks and not the
        // play.
        var bush = quarter.Z > 0 ? Gardens.Oleander : Gardens.FanPalms;
        Put(bush, 17.2f, 6.6f);
        Put(bush, 5.1f, 11.6f);
        Put(bush, 8.6f, 24.2f);
        Put(bush, 22.4f, 18);
    }
}

/*
 * Builds the oval of seats as 52 separate pieces and gives the map the outline of the floor inside
 * it. LayOut makes a Segment for each index and puts its piece at the segment's Origin; the Build
 * methods therefore work in coordinates relative to that point, which At computes. PointAt is the
 * base of it all: neighbours share the points at half indices, so their edges meet. Spectators
 * come in two passes over the same seeded dice, the sitting ones in the fixed model and the
 * cheering ones in a part that a CrowdWave can move.
 */
using System.Numerics;
using static Game.Content.Maps.Coliseum.ArenaColors;
using static Game.Content.Maps.Modelling;

namespace Game.Content.Maps.Coliseum;

/// <summary>The ring of seats around the arena, in segments. It is lower in the south, where it would hide the floor.</summary>
static class Stands
{
    public const float RadiusX = 32.5f, RadiusZ = 27.5f;

    /// <summary>
    /// Segments should stay a multiple of 4, since the gates are found at every 13th index: 0, 13,
    /// 26 and 39.
    /// </summary>
    const int Segments = 52, Tiers = 5;
    const float WallDepth = 0.6f, TierDepth = 1.05f, TierRise = 0.55f, Depth = WallDepth + Tiers * TierDepth;

    public static readonly Region Floor = Ring(0);

    static readonly Color[] seats = [Color.Rgb(0xAD9274), Color.Rgb(0x977C64)];

    public static void LayOut(Site map)
    {
        map.KeepClear(Ring(Depth + 1.5f));
        for (var i = 0; i < Segments; i++)
        {
            var segment = new Segment(i);
            // One variant is enough, because a segment seeds its own dice by index and ignores
            // those it is handed.
            var piece = new Piece(segment.Build, "Stands") { Variants = 1, Still = (b, _, _) => segment.BuildFans(b) };
            // Seat adds nobody to a segment behind a gate, so there is nothing to move there.
            if (!segment.IsBehindGate)
                piece = piece.Alive(Ambience.Moving(segment.BuildFans, default, () => new CrowdWave(segment.Share)));
            map.Put(piece, segment.Origin.X, segment.Origin.Y);
        }
    }

    /// <summary>
    /// The corners are the points at half indices, where two segments meet, so the outline follows
    /// the straight edges of the stands.
    /// </summary>
    static Region Ring(float outwards) => new([.. Enumerable.Range(0, Segments).Select(i => PointAt(i - 0.5f, outwards))]);

    /// <summary>A point at a distance outside the floor's edge. Segments count clockwise from the north.</summary>
    static Vector2 PointAt(float segment, float outwards) =>
        GroundPose.Heading(segment * 360 / Segments) * new Vector2(RadiusX + outwards, RadiusZ + outwards);

    /// <summary>
    /// One slice of the ring. All its looks follow from its index and place, so it comes out the
    /// same whenever it is built.
    /// </summary>
    sealed class Segment(int index)
    {
        public Vector2 Origin { get; } = PointAt(index, 0);
        public float Share => index / (float)Segments;
        public bool IsBehindGate => index % (Segments / 4) == 0;

        /// <summary>
        /// Three segments to either side of a gate, as 10 is 3 short of the next one at 13.
        /// </summary>
        bool HasStairs => index % (Segments / 4) is 3 or 10;

        /// <summary>The camera looks north, so in the south it never sees what faces the arena.</summary>
        bool IsSeenFromBehind => Origin.Y < -0.8f * RadiusZ;

        /// <summary>
        /// The wall is 0.9 high in the far south and 2 in the north. It rises only while Origin.Y /
        /// RadiusZ goes from about -0.73 to -0.07; Clamp holds it level beyond that.
        /// </summary>
        float WallHeight => float.Lerp(0.9f, 2, Math.Clamp(Origin.Y / RadiusZ * 1.5f + 1.1f, 0, 1));
        /// <summary>
        /// Dividing by the squared radii gives the normal of an ellipse. The direction from the
        /// centre would stand askew to the wall except on the axes.
        /// </summary>
        float Facing => GroundPose.YawOf(Origin / new Vector2(RadiusX * RadiusX, RadiusZ * RadiusZ));
        Color Team => MathF.Abs(Origin.X) < 9 ? Purple : Origin.X < 0 ? Red : Blue;

        public void Build(MeshBuilder b, Palette colors, Random shared)
        {
            var dice = new Random(index);
            BuildWall(b, dice);
            for (var tier = 0; tier < Tiers; tier++)
            {
                var front = WallDepth + tier * TierDepth;
                Block(b, front, front + TierDepth, 0, SeatHeight(tier), dice.Vary(seats[tier % 2], 0.03f));
                // The steps start at the level of the row in front, one TierRise below this one.
                if (HasStairs) b.Within(At(0, front, SeatHeight(tier) - TierRise), Facing, BuildSteps);
            }
            BuildFacade(b, dice);
            Seat(b, cheering: false);
        }

        public void BuildFans(MeshBuilder b) => Seat(b, cheering: true);

        /// <summary>
        /// The first row lies 0.45 below the top of the wall. Passing Tiers gives the height one
        /// step above the last row.
        /// </summary>
        float SeatHeight(int tier) => WallHeight - 0.45f + tier * TierRise;

        /// <param name="along">From -0.5 to 0.5.</param>
        Vector3 At(float along, float outwards, float height) => (PointAt(index + along, outwards) - Origin).AtHeight(height);

        void Block(MeshBuilder b, float from, float to, float foot, float top, Color color) => b.Slab(
            [At(-0.5f, from, 0).Flat(), At(-0.5f, to, 0).Flat(), At(0.5f, to, 0).Flat(), At(0.5f, from, 0).Flat()],
            foot, top - foot, color, color.Shade(0.86f));

        void BuildWall(MeshBuilder b, Random dice)
        {
            var height = WallHeight;
            if (!IsSeenFromBehind) b.Clad([At(-0.5f, 0, 0), At(-0.5f, 0, height), At(0.5f, 0, height), At(0.5f, 0, 0)], Masonry, dice);
            // It starts 0.02 behind the masonry so that the two faces don't coincide.
            Block(b, 0.02f, WallDepth, 0, height, Sandstone);
            Block(b, -0.12f, WallDepth + 0.05f, height, height + 0.16f, dice.Vary(Marble, 0.03f));
            // Only the edge at 0.5 gets a post; the one at -0.5 is the neighbour's.
            b.Within(At(0.5f, 0.2f, 0), Facing, _ => b
                .Stand(default, new(0.6f, height + 0.3f, 0.85f), Travertine)
                .Blob(new(0, height + 0.5f, 0), new(0.24f), Marble, rough: 0, rings: 3, sides: 5));
            if (IsBehindGate) return;
            b.Within(At(0, -0.16f, height + 0.18f), Facing, _ =>
            {
                b.Box(new(0, 0, 0.4f), new(1.3f, 0.04f, 0.9f), Team);
                if (!IsSeenFromBehind) b.Drape(1.3f, height * 0.8f, Team);
            });
        }

        static void BuildSteps(MeshBuilder b)
        {
            b.Stand(new(0, 0, -0.2f), new(1.1f, TierRise * 0.5f, 0.5f), Terracotta);
            // The upper step reaches 0.03 above the row it leads to, so its top isn't hidden in
            // the seats.
            b.Stand(new(0, 0, 0.28f), new(1.1f, TierRise + 0.03f, 0.6f), Terracotta.Shade(1.1f));
        }

        void BuildFacade(MeshBuilder b, Random dice)
        {
            var top = SeatHeight(Tiers) + 0.3f;
            Block(b, Depth, Depth + 0.7f, 0, top, dice.Vary(Sandstone.Shade(1.1f)));
            Block(b, Depth - 0.1f, Depth + 0.85f, top, top + 0.2f, dice.Vary(Marble, 0.03f));
            Block(b, Depth + 0.6f, Depth + 0.85f, top / 2, top / 2 + 0.18f, Marble);
            // The camera sees the outside of the ring in the south, so arches go there and awnings
            // to the north.
            if (Origin.Y < 3) BuildArches(b, top);
            b.Within(At(0.5f, Depth + 0.3f, top), 0, _ => b.Pennant(1.9f, Team));
            if (Origin.Y < 3 || IsBehindGate) return;

            const int stripes = 4;
            for (var i = 0; i < stripes; i++)
            {
                float from = i / (float)stripes - 0.5f, to = from + 1f / stripes;
                // The awning slopes down by 0.5 towards the arena and reaches 1.7 inwards, over
                // the last row and part of the one before.
                b.Quad(At(from, Depth - 1.7f, top + 0.7f), At(from, Depth, top + 1.2f), At(to, Depth, top + 1.2f),
                    At(to, Depth - 1.7f, top + 0.7f), i % 2 == 0 ? Team : Linen);
            }
        }

        void BuildArches(MeshBuilder b, float top)
        {
            foreach (var side in Sides)
                foreach (var foot in new[] { 0.1f, top / 2 + 0.3f })
                    b.Within(At(side * 0.25f, Depth + 0.76f, foot), Facing, _ => b.Archway(1.2f, top / 2 - 0.5f, 0.04f, Gloom));
        }

        /// <summary>Adds either those who sit or those who cheer. The same dice give both their seats, so none is taken twice.</summary>
        void Seat(MeshBuilder b, bool cheering)
        {
            const int perTier = 4;
            if (IsBehindGate) return;
            var dice = new Random(index);
            for (var i = 0; i < Tiers * perTier; i++)
            {
                var (tier, along) = (i / perTier, (i % perTier + 0.5f) / perTier - 0.5f);
                // Both numbers are drawn before any seat is skipped. Otherwise the two passes
                // would fall out of step and could fill the same seat.
                var (luck, looks) = (dice.NextSingle(), dice.Next());
                // Luck below 0.24 cheers, up to 0.55 sits, and above that the seat stays empty.
                // With stairs, the two middle places at -0.125 and 0.125 are left free.
                if (luck > 0.55f || luck < 0.24f != cheering || (HasStairs && MathF.Abs(along) < 0.2f)) continue;
                var seat = At(along, WallDepth + (tier + 0.45f) * TierDepth, SeatHeight(tier));
                b.Within(seat, Facing, _ => Crowd.Spectator(b, new(looks), Team, cheering));
            }
        }
    }
}

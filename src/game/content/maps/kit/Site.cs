using System.Numerics;

namespace Game.Content.Maps;

/// <summary>
/// The pen with which a map is laid out. It has an origin and a yaw of its own, so a place is described around (0, 0) and can be moved
/// as a whole. x runs east and z north; the camera looks north. Later ground lies on top of earlier ground, and what is scattered avoids
/// all that is already there.
/// </summary>
public sealed class Site
{
    readonly Blueprint map;
    readonly GroundPose pose;
    readonly bool isMirrored;

    internal Site(Blueprint map, GroundPose pose = default, bool isMirrored = false)
    {
        this.map = map;
        this.pose = pose;
        this.isMirrored = isMirrored;
    }

    public Palette Colors => map.Design.Colors;

    /// <summary>All of the map, in the coordinates of the map's own site.</summary>
    public Region Everywhere => map.Design.Outline;

    /// <summary>The same site, which places everything a second time, after half a turn about the middle of the map.</summary>
    public Site Mirrored => new(map, pose, isMirrored: true);

    GroundPose[] Poses => isMirrored ? [pose, pose.Opposite] : [pose];

    /// <summary>A site with its origin at a point of this one.</summary>
    public Site At(float x, float z, float yaw = 0) => new(map, pose.Apply(new GroundPose(new(x, z), yaw)), isMirrored);

    /// <summary>Names a place, and returns a site at its centre.</summary>
    /// <param name="zombies">How many of the plan's zombie points lie in it.</param>
    public Site Place(string name, float x, float z, float radius, Richness richness = Richness.Normal, int zombies = 3)
    {
        map.Places.Add((new(name, pose.Apply(new Vector2(x, z)), radius, richness), zombies));
        return At(x, z);
    }

    /// <summary>Puts some of the plan's zombie points close together, in the land between the places.</summary>
    public void ZombiePack(float x, float z, int count) => map.ZombiePacks.Add((pose.Apply(new Vector2(x, z)), count));

    /// <summary>
    /// Gives the map what team matches and duels need. The other side's points lie opposite, across the middle of the map.
    /// </summary>
    public void Arena(float radius, (float X, float Z) redBase, (float X, float Z) duelPoint)
    {
        Vector2 home = pose.Apply(new Vector2(redBase.X, redBase.Z)), duel = pose.Apply(new Vector2(duelPoint.X, duelPoint.Z));
        map.Arena = new(Vector2.Zero, radius, [home, -home], [duel, -duel]);
        Mirrored.KeepClear(Region.Circle(redBase.X, redBase.Z, 2));
        Mirrored.KeepClear(Region.Circle(duelPoint.X, duelPoint.Z, 2));
    }

    /// <summary>Keeps everything that is scattered later off a region.</summary>
    public void KeepClear(Region region)
    {
        foreach (var at in Poses) map.Ground.Mark(region.At(at), Use.Reserved);
    }

    /// <summary>Places a piece. At a yaw of 0 its front faces south, towards the camera; at 90 it faces west.</summary>
    public void Put(Piece piece, float x, float z, float yaw = 0, float scale = 1)
    {
        foreach (var at in Poses) map.Add(new(piece, at.Apply(new GroundPose(new(x, z), yaw)), scale));
    }

    /// <summary>Places a piece only if it would have room there when scattered: for lining a road with lamps or trees.</summary>
    public void PutIfFree(Piece piece, float x, float z, float yaw = 0) =>
        Scattering.TryAdd(map, new(piece, pose.Apply(new GroundPose(new(x, z), yaw))), onPaving: false, isMirrored);

    /// <summary>Places a piece at each point, turned and scaled by chance.</summary>
    public void Dot(Piece piece, params (float X, float Z)[] points)
    {
        foreach (var point in points.ToPoints())
            Put(piece, point.X, point.Y, Noise.At(point, 1) * 360, float.Lerp(piece.Scales.Min, piece.Scales.Max, Noise.At(point, 2)));
    }

    /// <summary>Places a number of pieces at even distances, the first and the last on the two points.</summary>
    public void Row(Piece piece, int count, (float X, float Z) from, (float X, float Z) to, float yaw = 0)
    {
        for (var i = 0; i < count; i++)
        {
            var share = i / MathF.Max(count - 1, 1);
            Put(piece, from.X + (to.X - from.X) * share, from.Z + (to.Z - from.Z) * share, yaw);
        }
    }

    /// <summary>Runs a fence straight from point to point. For a gate, end it and begin another at least 1.8 further.</summary>
    public void Fence(Fence fence, params (float X, float Z)[] through)
    {
        foreach (var at in Poses) map.AddFence(fence, [.. through.ToPoints().Select(at.Apply)]);
    }

    /// <summary>Runs a fence along the outline of the map, except through water. The outline is closed without one too.</summary>
    public void Border(Fence fence) => map.AddBorder(fence);

    /// <summary>Blends the colour of the open ground towards another within a region: a forest's floor, a dry meadow.</summary>
    public void Tint(Region region, Color color, float softness = 5)
    {
        foreach (var at in Poses) map.Tints.Add(new(region.At(at), color, softness));
    }

    /// <summary>Covers a region with a surface. Its pattern follows this site's yaw.</summary>
    public void Pave(Region region, Surface surface)
    {
        foreach (var at in Poses) map.AddPaving(region.At(at), surface, at);
    }

    public void Road(RoadStyle style, float width, params (float X, float Z)[] through) => Line(style, width, through, Use.Road);

    /// <summary>Paints straight lines on the ground.</summary>
    public void Paint(Color color, float width, params (float X, float Z)[] through) =>
        Line(new(color) { IsCurved = false }, width, through, Use.None);

    /// <summary>Water that stops walkers and no shots. For a ford or a bridge, leave a gap between two regions; for ice, pave.</summary>
    public void Water(Region region)
    {
        foreach (var at in Poses) map.AddWater(region.At(at));
    }

    /// <summary>Places pieces by chance where there is room for them and a way around them.</summary>
    /// <param name="spacing">The mean distance between two tries.</param>
    /// <param name="pieces">List a piece twice to get twice as many of it.</param>
    /// <param name="patchiness">From 0 to 1: about this share of the region stays empty, so that groves and glades form.</param>
    public void Scatter(Region region, float spacing, Piece[] pieces, float patchiness = 0, bool onPaving = false) =>
        Scattering.Scatter(map, new(region.At(pose), spacing, pieces, patchiness, onPaving), isMirrored);

    /// <summary>Scatters scenery over the land beyond the outline, as far as the camera sees.</summary>
    public void Beyond(float spacing, Piece[] pieces) => Scattering.ScatterBeyond(map, spacing, pieces);

    /// <summary>
    /// Like <see cref="Scatter"/>, for grass, flowers and litter. These have no solids and no shadows, are streamed in with the chunks,
    /// and avoid what is placed later too.
    /// </summary>
    public void Strew(Region region, float spacing, Piece[] pieces, float patchiness = 0, bool onPaving = false)
    {
        foreach (var at in Poses) map.Details.Add(new(region.At(at), spacing, pieces, patchiness, onPaving));
    }

    /// <summary>
    /// Places cover wherever a walker in the region would be too far from any. Call it after everything else that is solid.
    /// </summary>
    public void FillCoverGaps(Region region, Piece[] pieces) => Scattering.FillCoverGaps(map, region.At(pose), pieces, isMirrored);

    void Line(RoadStyle style, float width, (float X, float Z)[] through, Use use)
    {
        foreach (var at in Poses) map.AddRoad(style, width, [.. through.ToPoints().Select(at.Apply)], use);
    }
}

using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.SecretPlant.PlantColors;

namespace Game.Content.Maps.SecretPlant;

/// <summary>The shapes and markings of industry: vessels, pipes, railings, stripes and stencils.</summary>
static class PlantModelling
{
    /// <summary>Builds something on which no snow lies.</summary>
    public static MeshBuilder Bare(this MeshBuilder b, Action<MeshBuilder> build)
    {
        var dust = b.Dust;
        b.Dust = null;
        build(b);
        b.Dust = dust;
        return b;
    }

    public static MeshBuilder Lit(this MeshBuilder b, Action<MeshBuilder> build, float glow = 1) => b.Bare(_ => b.Glowing(glow, build));

    /// <summary>Stands a flat marking up on a face that looks south.</summary>
    public static MeshBuilder Upright(this MeshBuilder b, Vector3 at, Action<MeshBuilder> marking) => b.Within(at, 0, marking, pitch: -90);

    /// <summary>Lays what is built along y down along +x.</summary>
    public static MeshBuilder Lying(this MeshBuilder b, Vector3 at, Action<MeshBuilder> build) => b.Within(at, 90, build, pitch: 90);

    /// <summary>
    /// A solid of revolution. Its outline runs up the outside, and may run on down the inside. A point's colour is that of the band
    /// which ends in it.
    /// </summary>
    public static MeshBuilder Vessel(
        this MeshBuilder b, Vector3 foot, int sides, params (float Radius, float Height, Color Color)[] outline)
    {
        Vector3 At(int ring, int side) =>
            foot + Directions.OnGround(side % sides * 360f / sides) * outline[ring].Radius + new Vector3(0, outline[ring].Height, 0);
        for (var ring = 1; ring < outline.Length; ring++)
            for (var side = 0; side < sides; side++)
                b.Quad(At(ring - 1, side + 1), At(ring, side + 1), At(ring, side), At(ring - 1, side),
                    outline[ring].Color.Shade(1 - side % 2 * 0.04f));
        return b;
    }

    /// <summary>A tank that lies along +x from one of its ends, with a band around it and a hatch.</summary>
    public static MeshBuilder Cistern(this MeshBuilder b, Vector3 end, float length, float radius, Color paint, Color band) => b
        .Lying(end, _ => b.Vessel(default, 12, (0, 0, paint), (radius * 0.7f, 0.12f, paint), (radius, 0.45f, paint),
            (radius, length * 0.4f, paint), (radius, length * 0.6f, band), (radius, length - 0.45f, paint),
            (radius * 0.7f, length - 0.12f, paint), (0, length, paint)))
        .Cone(end + new Vector3(length / 2, radius - 0.1f, 0), 0.4f, 0.36f, 0.3f, 8, Iron);

    /// <summary>A pipe through points, with a collar at each bend.</summary>
    public static MeshBuilder Pipe(this MeshBuilder b, float radius, Color color, params Vector3[] through)
    {
        for (var i = 1; i < through.Length; i++) b.Rod(through[i - 1], through[i], radius, color, radius > 0.15f ? 8 : 5);
        foreach (var bend in through[1..^1]) b.Blob(bend, new(radius * 1.3f), color.Shade(0.85f), 0, 0, 3, 6);
        return b;
    }

    public static MeshBuilder HandWheel(this MeshBuilder b, Vector3 at, float radius = 0.3f) => b.Bare(_ => b
        .Hoop(at, radius, 0.08f, 6, Red)
        .Box(at, new(radius * 1.8f, 0.06f, 0.07f), Red)
        .Beam(at, at - new Vector3(0, 0.4f, 0), 0.1f, Iron));

    public static MeshBuilder Railing(this MeshBuilder b, Vector3 from, Vector3 to, float height = 0.85f)
    {
        var up = new Vector3(0, height, 0);
        var posts = Math.Max(1, (int)(Vector3.Distance(from, to) / 1.5f));
        for (var i = 0; i <= posts; i++) b.Stand(Vector3.Lerp(from, to, i / (float)posts), new(0.08f, height, 0.08f), Iron);
        return b.Bare(_ => b.Beam(from + up, to + up, 0.09f, Yellow).Beam(from + up / 2, to + up / 2, 0.06f, Yellow));
    }

    public static MeshBuilder RoundRailing(this MeshBuilder b, Vector3 center, float radius, int sides)
    {
        for (var i = 0; i < sides; i++) b.Stand(center + Directions.OnGround(i * 360f / sides) * radius, new(0.07f, 0.55f, 0.07f), Iron);
        return b.Bare(_ => b.Hoop(center + new Vector3(0, 0.55f, 0), radius, 0.08f, sides, Yellow));
    }

    public static MeshBuilder Ladder(this MeshBuilder b, Vector3 foot, float height)
    {
        foreach (var side in Sides) b.Stand(foot + new Vector3(side * 0.25f, 0, 0), new(0.07f, height, 0.07f), Yellow);
        for (var y = 0.3f; y < height; y += 0.4f) b.Upright(foot + new Vector3(0, y, 0), _ => b.Mat(default, 0.5f, 0.07f, Yellow));
        return b;
    }

    /// <summary>A flat strip of slanted warning stripes along x. They are reflective, so they show in the shade.</summary>
    public static MeshBuilder Hazard(this MeshBuilder b, Vector3 center, float length, float width, Color? light = null, Color? dark = null)
    {
        var count = Math.Max(3, (int)(length / 0.4f)) | 1;
        Vector3 At(int i, int side) =>
            center + new Vector3(Math.Clamp((i + side * 0.4f) / count - 0.5f, -0.5f, 0.5f) * length, FloorHeight, side * width / 2);
        return b.Lit(_ =>
        {
            for (var i = -1; i <= count; i++)
                b.Quad(At(i, -1), At(i, 1), At(i + 1, 1), At(i + 1, -1), i % 2 == 0 ? light ?? Yellow : dark ?? Soot);
        }, 0.25f);
    }

    public static MeshBuilder HazardRing(this MeshBuilder b, Vector3 center, float radius, float width) => b.Lit(_ =>
    {
        var count = (int)(radius * 5) * 2;
        Vector3 At(float i, float r) => center + Directions.OnGround(i * 360 / count) * r + new Vector3(0, FloorHeight, 0);
        for (var i = 0; i < count; i++)
            b.Quad(At(i, radius - width), At(i + 0.6f, radius), At(i + 1.6f, radius), At(i + 1, radius - width),
                i % 2 == 0 ? Yellow : Soot);
    }, 0.25f);

    /// <summary>The flat sign for radiation.</summary>
    public static MeshBuilder Trefoil(this MeshBuilder b, Vector3 center, float radius) => b.Lit(_ =>
    {
        Vector3 At(float yaw, float share) => center + Directions.OnGround(yaw) * radius * share + new Vector3(0, FloorHeight * 2, 0);
        b.Disc(center + new Vector3(0, FloorHeight, 0), radius, 14, Yellow).Disc(At(0, 0), radius * 0.15f, 6, Soot);
        for (var yaw = 60; yaw < 360; yaw += 120)
            b.Face([At(yaw - 30, 0.26f), At(yaw - 30, 0.86f), At(yaw, 0.86f), At(yaw + 30, 0.86f), At(yaw + 30, 0.26f)], Soot);
    }, 0.25f);

    /// <summary>Flat, painted lettering.</summary>
    public static MeshBuilder Stencil(this MeshBuilder b, Vector3 center, string text, float height, Color color) =>
        b.Within(center + new Vector3(0, FloorHeight, 0), 0, _ => b.Bare(_ => b.Letters(text, default, height, color)), pitch: 90);

    /// <summary>A flat patch with an irregular edge: a puddle, a stain, thin snow.</summary>
    public static MeshBuilder Splash(this MeshBuilder b, Vector3 center, float radiusX, float radiusZ, Color color, Random dice)
    {
        const int corners = 12;
        var outline = new Vector2[corners];
        for (var i = 0; i < corners; i++)
            outline[i] = center.Flat()
                + GroundPose.Heading(i * 360f / corners) * new Vector2(radiusX, radiusZ) * dice.Between(0.72f, 1.05f);
        return b.Bare(_ => b.Flat(outline, center.Y + FloorHeight / 2, color));
    }

    public static MeshBuilder SnowCap(this MeshBuilder b, Vector3 center, float radiusX, float radiusZ, Random dice) =>
        b.Blob(center, new(radiusX, 0.16f, radiusZ), Snow, dice.Next(), 0.2f, 4, 7);

    /// <summary>A row of indicator lamps on a face that looks south.</summary>
    public static MeshBuilder Indicators(this MeshBuilder b, Vector3 center, int count, Random dice) => b.Upright(center, _ => b.Lit(_ =>
    {
        for (var i = 0; i < count; i++)
            b.Mat(new((i - (count - 1) / 2f) * 0.22f, 0, 0), 0.13f, 0.13f, dice.Any([Toxic, Alarm, Sodium, Arc]));
    }));
}

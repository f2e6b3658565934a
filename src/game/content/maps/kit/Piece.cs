using System.Numerics;
using System.Runtime.CompilerServices;

namespace Game.Content.Maps;

/// <summary>Builds a thing that stands on the origin with its front towards -z. It runs on workers, once for each variant.</summary>
public delegate void Model(MeshBuilder b, Palette colors, Random dice);

/// <summary>
/// One element of a map's kit: its looks, and what it means to the battle. A map places it any number of times. Everything but the
/// models is plain data, so a plan can be computed without building a mesh.
/// </summary>
/// <param name="Name">For error messages; the name of the field or method that makes it.</param>
public sealed record Piece(Model Model, [CallerMemberName] string Name = "")
{
    /// <summary>Shots pass over a solid that is lower than this.</summary>
    public const float LowLimit = 0.95f;

    /// <summary>A solid of at least this height is cover. No solid lies between the two heights.</summary>
    public const float CoverHeight = 1.6f;

    public Block[] Solids { get; init; } = [];

    /// <summary>Ground that nothing is scattered on, such as the way to a door.</summary>
    public Block[] Clearings { get; init; } = [];

    /// <summary>The part that vanishes while the player stands in one of the <see cref="Rooms"/>.</summary>
    public Model? Roof { get; init; }

    public Block[] Rooms { get; init; } = [];

    /// <summary>Its model has a floor under the first of its <see cref="Rooms"/>, so no ground is built there.</summary>
    public bool HasFloor { get; init; }

    /// <summary>The volume that hides a player, which makes this piece a bush.</summary>
    public Block? Hideout { get; init; }

    /// <summary>Other pieces that are placed with it.</summary>
    public (Piece Piece, GroundPose Pose, float Height)[] Parts { get; init; } = [];

    /// <summary>Adds what moves, smokes or shines to an object at the piece's pose. See <see cref="Ambience"/>.</summary>
    public Action<SceneObject>? Life { get; init; }

    /// <summary>What the map's picture shows in place of the parts that move.</summary>
    public Model? Still { get; init; }

    /// <summary>Where it is scattered, its front stays turned roughly south: a sign, a stall.</summary>
    public bool FacesCamera { get; init; }

    /// <summary>Where it is scattered, it lines up with the map's axes, as things in a built-up yard do.</summary>
    public bool IsAligned { get; init; }

    /// <summary>How many different meshes are built from the model, each with its own dice.</summary>
    public int Variants { get; init; } = 2;

    /// <summary>The range of its scale where it is scattered.</summary>
    public (float Min, float Max) Scales { get; init; } = (1, 1);

    /// <summary>The radius of what hangs over the ground around it, such as a tree's crown. No loot lies there.</summary>
    public float Crown { get; init; }

    /// <summary>The radius of the circle around the origin that holds its solids, its hideout and its parts.</summary>
    internal float Reach => Solids.Concat(Hideout is { } hideout ? [hideout] : [])
        .Select(block => block.Middle.Flat().Length() + (block.IsRound ? block.Size.X : block.Size.Flat().Length()) / 2)
        .Concat(Parts.Select(part => part.Pose.Position.Length() + part.Piece.Reach))
        .DefaultIfEmpty(0.3f)
        .Max();

    /// <summary>A piece that only holds others.</summary>
    public static Piece Group([CallerMemberName] string name = "") => new((_, _, _) => { }, name);

    /// <summary>Adds a solid box that stands on (x, z).</summary>
    public Piece Box(float width, float height, float depth, float x = 0, float z = 0, float yaw = 0) =>
        this with { Solids = [.. Solids, Standing(width, height, depth, x, z) with { Yaw = yaw }] };

    /// <summary>Adds a solid cylinder that stands on (x, z).</summary>
    public Piece Round(float diameter, float height, float x = 0, float z = 0) =>
        this with { Solids = [.. Solids, Standing(diameter, height, diameter, x, z) with { IsRound = true }] };

    /// <summary>Adds another piece. One that is lifted off the ground is only seen: its solids are left out.</summary>
    public Piece With(Piece part, float x, float z, float yaw = 0, float height = 0) =>
        this with { Parts = [.. Parts, (part, new(new(x, z), yaw), height)] };

    /// <summary>Adds a roof that vanishes while the player stands in a rectangle around (x, z).</summary>
    public Piece Roofed(Model roof, float width, float depth, float x = 0, float z = 0) =>
        this with { Roof = roof, Rooms = [.. Rooms, Standing(width, 2.5f, depth, x, z)] };

    /// <summary>Makes it a bush that hides players within a rectangle.</summary>
    public Piece Hiding(float width, float depth) => this with { Hideout = Standing(width, 1.8f, depth, 0, 0) };

    /// <summary>Keeps scattered things off a rectangle around (x, z).</summary>
    public Piece Clearing(float width, float depth, float x = 0, float z = 0) =>
        this with { Clearings = [.. Clearings, Standing(width, 1, depth, x, z)] };

    /// <summary>Has the map's picture show it although it is low: a mosaic, a bed of vegetables.</summary>
    public Piece Pictured() => this with { Still = Still + Model };

    public Piece Alive(Action<SceneObject> life) => this with { Life = Life + life };

    /// <summary>Adds a part that moves. The map's picture shows it as it is at second 0.</summary>
    public Piece Moving(Action<MeshBuilder> model, Motion motion) => this with
    {
        // The parts of one piece keep time with each other, but not with those of its copies.
        Life = Life + (piece => Ambience.Moving(model, default, () => new MotionPlayer(motion, MathF.Abs(piece.Position.X)))(piece)),
        Still = Still + ((b, _, _) =>
        {
            var (position, rotation) = motion(0);
            b.At = Matrix4x4.CreateFromQuaternion(rotation) * Matrix4x4.CreateTranslation(position);
            model(b);
        }),
    };

    static Block Standing(float width, float height, float depth, float x, float z) =>
        new(new Vector3(x, height / 2, z), new(width, height, depth));
}

/// <summary>A kind of fence, wall or hedge.</summary>
/// <param name="Field">One field along +x, from the origin to <paramref name="Length"/>. Fields are stretched a little to fit.</param>
/// <param name="Height">Of its solid.</param>
public sealed record Fence(Model Field, float Height, float Thickness = 0.3f, float Length = 2, [CallerMemberName] string Name = "")
{
    /// <summary>Stands at every corner and at both ends.</summary>
    public Model? Post { get; init; }
}

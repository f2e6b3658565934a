using System.Numerics;

namespace Game.Content.Maps;

/// <summary>What brings a piece to life (see <see cref="Piece.Alive"/>), and the weather of a map.</summary>
public static class Ambience
{
    public static Action<SceneObject> Smoke(Vector3 at, float size = 1) => piece => Rising(piece, at).Add(new Particles
    {
        Rate = 2.2f, IsLooping = true, PlaysAtOnce = true, Lifetime = (3, 4.5f), Speed = (0.7f * size, 1.1f * size),
        Size = (0.5f * size, 0.8f * size), EndSize = 2.6f, Spread = 12, Edge = 1.3f, StartColor = new(240, 240, 236, 110),
    });

    public static Action<SceneObject> Fire(Vector3 at, float size = 1) => Glow(at, Color.Rgb(0xFF9A3C).Fade(0.45f), size * 1.1f) + (piece =>
        Rising(piece, at).Add(new Particles
        {
            Rate = 14, IsLooping = true, PlaysAtOnce = true, Lifetime = (0.45f, 0.8f), Speed = (0.8f * size, 1.6f * size),
            Size = (0.35f * size, 0.6f * size), Spread = 16, SpawnExtents = new(0.15f * size), Edge = 3,
            ColorOverLife = new(Color.Rgb(0xFFD84A), Color.Rgb(0xF0481E).Fade(0.3f)),
        }));

    /// <summary>A halo around a light.</summary>
    public static Action<SceneObject> Glow(Vector3 at, Color color, float radius) =>
        piece => Child(piece, "Glow", at).Add(new Halo { Radius = radius, Color = color });

    /// <summary>A pool of light on the ground. Large ones are slow to draw without a graphics card.</summary>
    public static Action<SceneObject> Lamplight(Vector3 at, Color color, float radius) =>
        piece => Child(piece, "Lamplight", at).Add(new GroundDisc { Radius = radius, IsSoft = true, IsAdditive = true, Color = color });

    /// <summary>A model that turns about an axis through its origin: sails, a wheel, a radar dish.</summary>
    public static Action<SceneObject> Spinning(Action<MeshBuilder> model, Vector3 at, Vector3 axis, float degreesPerSecond) =>
        Moving(model, at, () => new Spin { Axis = axis, DegreesPerSecond = degreesPerSecond });

    /// <summary>A model that a component moves.</summary>
    public static Action<SceneObject> Moving(Action<MeshBuilder> model, Vector3 at, Func<Component> motion) => piece =>
    {
        var builder = new MeshBuilder { Tolerance = Modelling.Tolerance };
        model(builder);
        var moving = Child(piece, "Moving", at);
        moving.Add(new MeshView(builder.Build()));
        moving.Add(motion());
    };

    public static Particles Leaves() => new()
    {
        Rate = 9, IsLooping = true, PlaysAtOnce = true, Lifetime = (3.5f, 4.5f), Speed = (1.6f, 2.4f), Size = (0.14f, 0.26f),
        EndSize = 0.8f, Spread = 22, SpawnExtents = new(20, 24, 3), Edge = 3, StartColor = Color.Rgb(0xD9822B),
    };

    static SceneObject Rising(SceneObject piece, Vector3 at)
    {
        var emitter = Child(piece, "Emitter", at);
        emitter.Rotation = Directions.LookRotation(new(0.25f, 1, 0.1f));
        return emitter;
    }

    static SceneObject Child(SceneObject parent, string name, Vector3 at)
    {
        var child = parent.AddChild(name);
        child.LocalPosition = at;
        return child;
    }
}

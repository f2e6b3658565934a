using System.Numerics;

namespace Game.Content.Maps.SecretPlant;

/// <summary>The lights, vapours and sparks of a plant that nobody has switched off.</summary>
static class PlantEffects
{
    /// <summary>A halo with a pool of light below it.</summary>
    public static Action<SceneObject> Shine(Vector3 at, Color color, float reach) =>
        Ambience.Glow(at, color.Fade(0.4f), 0.9f) + Pool(at.X, at.Z, color, reach);

    /// <summary>It has less blue than the lamp, because the ground has so much that added light would turn white.</summary>
    public static Action<SceneObject> Pool(float x, float z, Color color, float reach) =>
        Ambience.Lamplight(new(x, 0, z), (color with { B = (byte)(color.B * color.B / 255) }).Fade(0.36f), reach);

    public static Action<SceneObject> Steam(Vector3 at, float size = 0.8f) => Emitting(at, () => new()
    {
        Burst = 3, Rate = 3.5f, Lifetime = (2, 3), Speed = (0.9f, 1.5f), Size = (0.8f * size, 1.2f * size), EndSize = 2.2f, Spread = 16,
        SpawnExtents = new(0.25f * size), Edge = 1.6f, StartColor = new(226, 232, 244, 130),
    });

    /// <summary>Specks of light that rise from a square around a point.</summary>
    public static Action<SceneObject> Motes(Vector3 at, Color color, float reach) => Emitting(at, () => new()
    {
        Rate = 3 + 3 * reach, Lifetime = (1.2f, 2.2f), Speed = (0.4f, 1), Size = (0.14f, 0.3f), Spread = 12,
        SpawnExtents = new(reach, reach, 0), StartColor = color, IsAdditive = true,
    });

    public static Action<SceneObject> Sparks(Vector3 at, Color color) => Emitting(at, () => new()
    {
        Rate = 16, Lifetime = (0.4f, 0.9f), Speed = (2, 4), Size = (0.08f, 0.14f), Spread = 65, Weight = 9, Streak = 0.06f,
        StartColor = color, IsAdditive = true,
    });

    /// <summary>A rotating warning light.</summary>
    public static Action<SceneObject> Beacon(Vector3 at, Color color) => Ambience.Glow(at, color.Fade(0.5f), 0.8f) + Ambience.Spinning(
        b => b.Lit(_ => b.Box(default, new(0.42f, 0.24f, 0.16f), color)), at, Vector3.UnitY, 300);

    /// <summary>A spot of light that circles its piece.</summary>
    public static void Searchlight(SceneObject piece) =>
        Pool(0, 5.5f, Color.White, 3)(piece.AddChild("Searchlight", new Spin { Axis = Vector3.UnitY, DegreesPerSecond = 24 }));

    /// <summary>Turning about an upright axis through a point.</summary>
    public static Motion Turning(Vector3 at, float degreesPerSecond) => seconds => (at, Directions.Yaw(seconds * degreesPerSecond % 360));

    /// <summary>Four blades that turn in a level opening.</summary>
    public static Action<SceneObject> Fan(Vector3 at, float radius) => Ambience.Spinning(b =>
    {
        for (var i = 0; i < 4; i++)
            b.Within(default, i * 90, _ => b.Box(new(0, 0, radius / 2), new(radius * 0.4f, 0.04f, radius * 0.9f), PlantColors.Steel));
    }, at, Vector3.UnitY, 160);

    static Action<SceneObject> Emitting(Vector3 at, Func<Particles> create) => piece =>
    {
        var particles = create();
        particles.IsLooping = particles.PlaysAtOnce = true;
        var emitter = piece.AddChild("Emitter", particles);
        emitter.LocalPosition = at;
        emitter.Rotation = Directions.Euler(-90, 0);
    };
}

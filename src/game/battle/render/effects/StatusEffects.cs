using Game.Ui;
using static Game.Battle.Render.Emitters;

namespace Game.Battle.Render;

/// <summary>Builds looping effects. Each starts inactive and plays while it is active; those for a figure belong at its feet.</summary>
public static class StatusEffects
{
    public static SceneObject Fire()
    {
        var flames = Motes(0.75f, 3.6f, 0.4f, Color.White);
        flames.Lifetime = (0.35f, 0.65f);
        flames.EndSize = 0.2f;
        flames.Edge = 2.5f;
        flames.ColorOverLife = EffectColors.Fire;
        return Rising("Fire", 1.5f, flames.Looping(34), Smoke(0, 0.5f, 5, 15, 1.2f, new(62, 60, 68, 120)).Looping(5));
    }

    public static SceneObject Healing()
    {
        var green = Color.Rgb(0x6BFF3D);
        var root = Rising("Healing", 0.4f, Motes(0.3f, 2.6f, 0.75f, green).Looping(18), Motes(0.16f, 3, 0.65f, Color.White).Looping(12));
        root.Add(new GroundDisc { Radius = 1.2f, IsSoft = true, Color = green.Fade(0.5f), Height = 0.08f });
        return root;
    }

    /// <summary>The sparkle of a player with the gold status, and the orb that hovers beside the head.</summary>
    public static SceneObject Gold()
    {
        var root = Rising("Gold", 0.5f, Motes(0.14f, 1.4f, 0.6f, Style.Gold).Looping(10));
        var orb = root.AddChild("Orb",
            new Halo { Color = Style.Gold, Radius = 0.36f, IsAdditive = false },
            new Halo { Color = Color.White, Radius = 0.2f, SortingOrder = 1 });
        orb.LocalPosition = new(-0.7f, 1.85f, 0);
        return root;
    }

    public static SceneObject Invisibility()
    {
        var mist = Motes(1.1f, 1.6f, 0.65f, new(170, 140, 255, 130));
        mist.Edge = 1.2f;
        return Rising("Invisibility", 0.8f, mist.Looping(12), Motes(0.14f, 2, 0.6f, Color.Rgb(0xE6DBFF)).Looping(14));
    }

    /// <summary>Streaks of wind that fly off backwards, and two bright tracks on the ground while the figure runs.</summary>
    public static SceneObject Acceleration()
    {
        var cyan = Color.Rgb(0x3FE0FF);
        var root = new SceneObject("Acceleration") { Active = false };
        var wind = Motes(0.13f, 7, 0.55f, Color.Lerp(cyan, Color.White, 0.6f));
        wind.Lifetime = (0.2f, 0.35f);
        wind.Streak = 0.2f;
        root.AddEmitter(0, 180, wind.Looping(36)).LocalPosition = new(0, 0.9f, -0.5f);
        foreach (var side in new[] { -0.3f, 0.3f })
            root.AddChild("Track", new Trail { Color = cyan, Width = 0.42f, Duration = 0.5f }).LocalPosition = new(side, 0.25f, 0);
        return root;
    }

    /// <summary>Flakes that fall over all that the battle camera sees. They stay where they are when the emitter moves on.</summary>
    public static SceneObject Snow()
    {
        var root = new SceneObject("Snow") { Active = false };
        root.Add(new WeatherFollower(height: 7));
        var flakes = new Particles
        {
            Lifetime = (3, 4), Speed = (1.6f, 2.6f), Size = (0.08f, 0.17f), EndSize = 1, Spread = 22, SpawnExtents = new(22, 20, 1.5f),
            ColorOverLife = new((0, Color.White.Fade(0)), (0.15f, Color.White), (0.85f, Color.White), (1, Color.White.Fade(0))),
            IsSheltered = MapManager.IsIndoors,
        };
        root.AddEmitter(Down, 0, flakes.Looping(180));
        return root;
    }

    static SceneObject Rising(string name, float height, params ReadOnlySpan<Component> systems)
    {
        var root = new SceneObject(name) { Active = false };
        root.AddEmitter(Up, 0, systems).LocalPosition = new(0, height, 0);
        return root;
    }
}

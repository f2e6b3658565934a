namespace Game.Battle.Render;

/// <summary>The kinds of particles that the effect templates are put together from.</summary>
static class Emitters
{
    /// <summary>Pitches that point an emitter along an axis of its parent.</summary>
    public const float Up = -90, Down = 90;

    /// <summary>Adds a child whose particles fly along the parent's forward direction, turned by the angles.</summary>
    public static SceneObject AddEmitter(this SceneObject parent, float pitch, float yaw, params ReadOnlySpan<Component> systems)
    {
        var emitter = parent.AddChild("Emitter", systems);
        emitter.LocalRotation = Directions.Euler(pitch, yaw);
        return emitter;
    }

    /// <summary>Makes it play for as long as its object is active.</summary>
    public static Particles Looping(this Particles particles, float rate)
    {
        particles.Burst = 0;
        particles.Rate = rate;
        particles.IsLooping = true;
        particles.PlaysAtOnce = true;
        return particles;
    }

    /// <summary>One round flash that faces the camera.</summary>
    public static Particles Flash(float size, float seconds, Color color) => new()
    {
        Burst = 1, Lifetime = (seconds, seconds), Speed = (0, 0), Size = (size, size), EndSize = 1.25f, Edge = 1.8f, StartColor = color,
        ColorOverLife = EffectColors.Lasting, SortingOrder = 1,
    };

    /// <summary>The light that a flash throws on the ground below it.</summary>
    public static Particles Glimmer(float size, float seconds, byte strength) => new()
    {
        Burst = 1, Lifetime = (seconds, seconds), Speed = (0, 0), Size = (size, size), EndSize = 1, Edge = 1, LiesOnGround = true,
        IsAdditive = true, StartColor = new(255, 165, 70, strength),
    };

    /// <summary>Spots that spread over the ground and stay there.</summary>
    public static Particles Stains(int count, float size, float reach, float seconds, Color color) => new()
    {
        Burst = count, Lifetime = (seconds * 0.8f, seconds), Speed = (0, reach * 9), Drag = 9, Size = (size * 0.4f, size), EndSize = 1.3f,
        Spread = 60, Edge = 5, LiesOnGround = true, StartColor = color, ColorOverLife = EffectColors.Lasting,
        SortingOrder = PaintOrder.Decals,
    };

    public static Particles Sparks(int count, float speed, float spread) => new()
    {
        Burst = count, Lifetime = (0.15f, 0.45f), Speed = (speed * 0.4f, speed), Size = (0.1f, 0.18f), EndSize = 0.5f, Spread = spread,
        Weight = 16, Streak = 0.05f, Edge = 3, ColorOverLife = EffectColors.Sparks,
    };

    /// <summary>Soft puffs that slow down, swell and rise.</summary>
    public static Particles Smoke(int count, float size, float speed, float spread, float seconds, Color color) => new()
    {
        Burst = count, Lifetime = (seconds / 2, seconds), Speed = (speed * 0.3f, speed), Size = (size * 0.55f, size), EndSize = 2,
        Spread = spread, Drag = 2.8f, Weight = -0.9f, Edge = 1.4f, StartColor = color, SortingOrder = -1,
    };

    /// <summary>Hard bits that fall: drops, splinters, casings.</summary>
    public static Particles Debris(int count, float size, float speed, float spread, Color color) => new()
    {
        Burst = count, Lifetime = (0.45f, 0.8f), Speed = (speed * 0.4f, speed), Size = (size * 0.5f, size), EndSize = 0.7f, Spread = spread,
        Weight = 17, Edge = 6, StartColor = color, ColorOverLife = EffectColors.Lasting,
    };

    /// <summary>Specks that drift away from a box around the emitter.</summary>
    public static Particles Motes(float size, float speed, float extent, Color color) => new()
    {
        Lifetime = (0.7f, 1.2f), Speed = (speed / 2, speed), Size = (size * 0.6f, size), EndSize = 0.5f, Spread = 8, Edge = 3,
        SpawnExtents = new(extent, extent, 0.3f), FollowsObject = true, StartColor = color, ColorOverLife = EffectColors.Swelling,
    };
}

using System.Numerics;

namespace GameEngine;

/// <summary>
/// A scene's directional light with its ambient light, sky and fog. It shines along its object's forward direction and may change at
/// any time.
/// </summary>
public sealed class Light : Component
{
    /// <summary>What lights scenes that have no light of their own: a warm sun from the upper left.</summary>
    internal static readonly Light Default = new();

    Vector3 direction = Vector3.Normalize(new(0.55f, -0.95f, 0.42f));

    public Color Color { get; set; } = Color.Rgb(0xFFEBC4);
    public float Strength { get; set; } = 1;

    /// <summary>Light from above, in the shade too.</summary>
    public Color Sky { get; set; } = Color.Rgb(0x94B8EC);

    /// <summary>Light thrown back by the ground.</summary>
    public Color GroundBounce { get; set; } = Color.Rgb(0x7D6A58);

    /// <summary>The colour that far things fade into, and the sky's above the horizon.</summary>
    public Color Fog { get; set; } = Color.Rgb(0xBFDDEC);

    /// <summary>The sky's colour overhead.</summary>
    public Color Zenith { get; set; } = Color.Rgb(0x5FA3DB);

    /// <summary>The distance at which mist hides about two thirds of a thing.</summary>
    public float FogDistance { get; set; } = 105;

    /// <summary>Where the light goes.</summary>
    public Vector3 Direction
    {
        get => Owner == null ? direction : Object.Forward;
        set
        {
            direction = Vector3.Normalize(value);
            if (Owner != null) Object.Rotation = Directions.LookRotation(direction);
        }
    }

    protected override void Created() => Object.Rotation = Directions.LookRotation(direction);

    protected override void Enabled() => WorldRenderer.Lights.Add(this);
    protected override void Disabled() => WorldRenderer.Lights.Remove(this);

    /// <summary>The light of a scene; without one that of the active scene, or of any.</summary>
    public static Light Of(Scene? scene) => In(scene) ?? In(Scenes.Active) ?? WorldRenderer.Lights.LastOrDefault() ?? Default;

    static Light? In(Scene? scene)
    {
        if (scene == null) return null;
        foreach (var light in WorldRenderer.Lights)
            if (light.Object.Scene == scene) return light;
        return null;
    }
}

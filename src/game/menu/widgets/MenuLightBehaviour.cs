using System.Numerics;

namespace Game.Menu;

/// <summary>A preset of the menu's light. The rotation is in Euler degrees: pitch, yaw and roll.</summary>
public sealed record LightProperties(float Intensity, Color Color, Vector3 Rotation);

/// <summary>Switches the menu's light between its presets for the main view, an opening chest and a card's details.</summary>
public sealed class MenuLightBehaviour : Component
{
    static MenuLightBehaviour? instance;

    static MenuLightBehaviour() => GameLoop.ResetParts += () => instance = null;

    public static MenuLightBehaviour? Instance => instance.Exists() ? instance : null;

    public LightProperties MainProperties { get; init; } = new(1, Color.Rgb(0xFFEBC4), new(42, 30, 0));
    public LightProperties BoxProperties { get; init; } = new(1.25f, Color.Rgb(0xFFC8B0), new(32, 18, 0));
    public LightProperties CardInfoProperties { get; init; } = new(1.1f, Color.Rgb(0xFFF6E6), new(32, 24, 0));

    /// <summary>Builds the menu's sun.</summary>
    public static SceneObject Build()
    {
        var sun = new SceneObject("Sun");
        sun.Add(new Light());
        sun.Add(new MenuLightBehaviour());
        return sun;
    }

    protected override void Created()
    {
        instance = this;
        SetProperties(isBox: false, isCard: false);
    }

    public void SetProperties(bool isBox, bool isCard)
    {
        if (Object.Get<Light>() is not { } light) return;
        var (intensity, color, angles) = isBox ? BoxProperties : isCard ? CardInfoProperties : MainProperties;
        light.Strength = intensity;
        light.Color = color;
        Object.LocalRotation = Directions.Euler(angles.X, angles.Y, angles.Z);
    }
}

namespace GameEngine;

public enum Smoothing
{
    Off,

    /// <summary>Always on a GPU; in software up to full HD, unless the camera <see cref="Camera.FavorsSpeed"/>.</summary>
    WhereAffordable,

    On,
}

/// <summary>The quality settings of the 3D renderer.</summary>
/// <param name="Resolution">The share of the window's pixels, in each direction, that the world is drawn with.</param>
/// <param name="ShadowSize">Pixels of the shadow map's side; 0 for no shadows.</param>
/// <param name="Effects">The share of sparks, smoke and debris that is shown.</param>
/// <param name="Smoothing">Anti-aliasing for the edges of solids and of shadows.</param>
public sealed record RenderSettings(float Resolution, int ShadowSize, float Effects, Smoothing Smoothing = Smoothing.Off)
{
    public static readonly RenderSettings Fast = new(0.7f, 1024, 0.4f);

    /// <summary>What a machine without a graphics card can draw thirty times a second.</summary>
    public static readonly RenderSettings Normal = new(1, 2048, 1, Smoothing.WhereAffordable);

    public static readonly RenderSettings Full = new(1, 4096, 1, Smoothing.On);
}

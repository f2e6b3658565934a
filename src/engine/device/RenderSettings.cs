namespace GameEngine;

/// <summary>How much work a picture of the world may be.</summary>
/// <param name="Resolution">The share of the window's pixels, in each direction, that the world is drawn with.</param>
/// <param name="ShadowSize">Pixels of the shadow map's side; 0 for no shadows.</param>
/// <param name="Effects">The share of sparks, smoke and debris that is shown.</param>
public sealed record RenderSettings(float Resolution, int ShadowSize, float Effects)
{
    public static readonly RenderSettings Full = new(1, 2048, 1);
}

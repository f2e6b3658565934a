using System.Numerics;

namespace Game.Menu;

/// <summary>
/// Makes a building of the painted town stand out: under the pointer, and while it glints or bounces. It lays the building's cut-out over
/// the picture; at rest it draws nothing.
/// </summary>
public sealed class HubBuildHighlight : Component
{
    const float FadeSeconds = 0.12f, HoverLight = 0.16f, GlintLight = 0.32f;

    float hover;

    public required WorldSprite Rim { get; init; }
    public required WorldSprite Sprite { get; init; }

    /// <summary>An additive copy of the sprite.</summary>
    public required WorldSprite Shine { get; init; }

    public required Element NamePlate { get; init; }
    public required BounceWithBlinkAnimation Animation { get; init; }

    public bool IsHovered { get; set; }

    protected override void LateUpdate()
    {
        hover = Math.Clamp(hover + (IsHovered ? Clock.Delta : -Clock.Delta) / FadeSeconds, 0, 1);
        var blink = Animation.Blink;
        var glint = blink.Active ? 1 - MathF.Abs(blink.LocalPosition.X) / BounceWithBlinkAnimation.BlinkMoveRange : 0;
        // The bounce also shrinks. The painted building would then show around its cut-out.
        var body = Animation.BounceObject;
        body.LocalScale = Vector3.Max(body.LocalScale, Vector3.One);
        var isShown = body.LocalScale.X > 1 || hover + glint > 0;
        Sprite.Tint = isShown ? Color.White : Color.Clear;
        Shine.Tint = Color.White.Fade(isShown ? HoverLight * hover + GlintLight * glint : 0);
        Rim.Tint = Color.White.Fade(hover);
        NamePlate.Active = hover > 0;
        NamePlate.Opacity = hover;
    }
}

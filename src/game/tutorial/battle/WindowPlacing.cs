using System.Numerics;
using Game.Battle.Hud;

namespace Game.Tutorial;

/// <summary>Places an element by a pixel of the window.</summary>
static class WindowPlacing
{
    /// <summary>Puts its middle at the pixel, or as near as it can be without leaving the window.</summary>
    public static void CenterInWindow(this Element element, Vector2 pixel)
    {
        var inset = element.Size / 2 + new Vector2(HudStyle.EdgeMargin);
        var center = Vector2.Clamp(pixel / Interface.PixelsPerUnit, inset, element.Canvas!.Size - inset);
        element.Position = new(center - element.Center, 0);
    }
}

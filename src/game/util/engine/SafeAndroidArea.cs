using System.Numerics;

namespace Game.Util;

/// <summary>Fits its element into the part of the screen that no camera or rounded corner covers.</summary>
public sealed class SafeAndroidArea : Component
{
    Area lastSafeArea;

    protected override void Started()
    {
        if (Screen.SafeArea != lastSafeArea) ApplySafeArea();
    }

    void ApplySafeArea()
    {
        var own = (Element)Object;
        var safe = Screen.SafeArea;
        var scale = own.Width / Screen.Width;
        // The inset of the top goes to the bottom and the other way round: the layouts were made for it.
        own.OffsetMin = new Vector2(safe.X, Screen.Height - safe.YMax) * scale;
        own.OffsetMax = new Vector2(safe.XMax - Screen.Width, -safe.Y) * scale;
        lastSafeArea = safe;
    }
}

namespace GameEngine;

/// <summary>A rectangle in screen pixels, measured from the lower left.</summary>
public readonly record struct Area(float X, float Y, float Width, float Height)
{
    public float XMax => X + Width;
    public float YMax => Y + Height;
}

namespace Game.Content;

/// <summary>
/// What a house is like. Its front looks along -z, towards whoever comes from the south; it has a door there and one at the
/// back, and a roof that is a piece of its own, so that it can fade.
/// </summary>
public sealed record HousePlan
{
    public float Width { get; init; } = 8;
    public float Depth { get; init; } = 6;
    public Color Wall { get; init; } = Color.Rgb(0xEBD7AF);
    public Color Roof { get; init; } = Color.Rgb(0xCB5A3F);
    public Color Door { get; init; } = Color.Rgb(0x8A5A3A);
    public bool HasTimber { get; init; }
    public bool HasPorch { get; init; }
    public bool HasDormer { get; init; }
    public int Seed { get; init; } = 1;

    public const float WallHeight = 2.7f;
    public const float WallThickness = 0.26f;
    public const float DoorWidth = 1.9f;
    public const float RoofSlope = 0.62f;
}

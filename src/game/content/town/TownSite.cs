using System.Numerics;
using Game.Content.Maps;

namespace Game.Content.Town;

/// <summary>A building of the town that can be clicked.</summary>
/// <param name="Tag">What its pixels are marked with in the painted picture.</param>
/// <param name="Min">The lower left corner of its outline in the picture, measured from its foot.</param>
/// <param name="Max">The upper right corner.</param>
public sealed record TownSite(string Name, byte Tag, Vector2 Ground, float Yaw, Func<Piece> Piece, Vector2 Min, Vector2 Max)
{
    public static readonly TownSite Farm =
        new(nameof(Farm), 1, new(-15.2f, -7.6f), 14, () => Workplaces.Farm, new(-2.5f, -1.4f), new(2.1f, 3.3f)) { BubbleAt = new(1.1f, 3) };

    public static readonly TownSite Bank =
        new(nameof(Bank), 2, new(-6.2f, -3), 20, () => Workplaces.Bank, new(-1.8f, -1), new(1.7f, 2.8f)) { BubbleAt = new(0, 2.65f) };

    public static readonly TownSite Mine =
        new(nameof(Mine), 3, new(-14.5f, 8.8f), 0, () => Workplaces.Mine, new(-2.4f, -1.2f), new(2.4f, 2.9f)) { BubbleAt = new(0, 2.4f) };

    public static readonly TownSite Armory =
        new(nameof(Armory), 4, new(-1.2f, 9.2f), 14, () => Landmarks.Armory, new(-2.8f, -1.2f),
            new(2.9f, 3.3f))
        { BubbleAt = new(-2.1f, 2.35f) };

    public static readonly TownSite Laboratory =
        new(nameof(Laboratory), 5, new(13, 8.6f), 12, () => Landmarks.Laboratory, new(-2, -1), new(2.1f, 2.9f)) { BubbleAt = new(0, 2.9f) };

    public static readonly TownSite Home =
        new(nameof(Home), 6, new(10.2f, -2.4f), 22, () => Landmarks.Home, new(-2, -1), new(2.1f, 2.5f));

    public static readonly TownSite PrizeTent =
        new(nameof(PrizeTent), 7, new(16.4f, -9.6f), 10, () => Landmarks.PrizeTent, new(-2.1f, -1),
            new(2.1f, 2.1f))
        { NameAt = new(0, -0.5f) };

    public static readonly TownSite Monument =
        new(nameof(Monument), 8, new(1, -7.4f), 0, () => Landmarks.Monument, new(-1.2f, -0.8f), new(1.2f, 2.8f));

    public static IReadOnlyList<TownSite> All { get; } = [Farm, Bank, Mine, Armory, Laboratory, Home, PrizeTent, Monument];

    /// <summary>Where its bubble points, measured from its foot.</summary>
    public Vector2 BubbleAt { get; init; } = new(0, Max.Y);

    /// <summary>The centre of its name, measured from its foot.</summary>
    public Vector2 NameAt { get; init; } = new(0, Min.Y - 0.2f);

    /// <summary>Where it stands in the picture. Z is its depth.</summary>
    public Vector3 Foot => TownSpace.ToPicture(Hillside.At(Ground.X, Ground.Y));
}

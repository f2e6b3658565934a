using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.SecretPlant.PlantColors;

namespace Game.Content.Maps.SecretPlant;

/// <summary>What is painted on the plant's floors or let into them. All of it is flat, runs along x and can be walked over.</summary>
static class Floors
{
    /// <summary>Above the tiles of a hall's floor.</summary>
    const float Lift = 0.004f;

    public static readonly Piece OilStain =
        new((b, _, dice) => b.Splash(new(0, 4 * Lift, 0), 0.9f, 0.55f, Soot.Shade(1.5f), dice)) { Variants = 4, Scales = (0.7f, 1.3f) };

    /// <summary>A green path between yellow lines.</summary>
    public static Piece Walkway(float length) => new((b, _, _) =>
    {
        b.Mat(new(0, Lift, 0), length, 1.7f, Yellow.Shade(0.85f)).Mat(new(0, 2 * Lift, 0), length, 1.45f, Teal.Shade(0.7f));
        for (var x = 2 - length / 2; x < length / 2; x += 4) b.Stencil(new(x, 3 * Lift, 0), ">", 0.7f, White);
    });

    /// <summary>A channel under a grating, with something that shines in it.</summary>
    public static Piece Trench(float length, Color light) => new Piece((b, _, _) => b.Bare(_ =>
    {
        b.Mat(new(0, Lift, 0), length, 1.1f, Iron).Lit(_ => b.Mat(new(0, 2 * Lift, 0), length - 0.3f, 0.8f, light), 0.8f);
        for (var x = 0.45f - length / 2; x < length / 2 - 0.2f; x += 0.4f) b.Mat(new(x, 3 * Lift, 0), 0.17f, 0.8f, Soot);
    })).Pictured();

    /// <summary>The gloom along the inside of a hall's walls, which the even light of a room lacks.</summary>
    public static Model Skirting(Building hall) => (b, _, _) => b.Lit(_ =>
    {
        const float width = 0.55f;
        var gloom = hall.Floor.Color.Shade(0.6f);
        foreach (var side in Sides)
            b.Mat(new(0, Lift / 2, side * (hall.Depth - width) / 2), hall.Width, width, gloom)
                .Mat(new(side * (hall.Width - width) / 2, Lift / 2, 0), width, hall.Depth, gloom);
    }, RoomLight);
}

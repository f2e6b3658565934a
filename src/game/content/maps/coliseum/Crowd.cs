using System.Numerics;
using static Game.Content.Maps.Coliseum.ArenaColors;
using static Game.Content.Maps.Modelling;

namespace Game.Content.Maps.Coliseum;

/// <summary>The spectators: smaller and paler than a player, so that nobody takes aim at one.</summary>
static class Crowd
{
    static readonly Color[] skins = [Color.Rgb(0xE8B98E), Color.Rgb(0xC98F62), Color.Rgb(0x94603E)];
    static readonly Color[] hair = [Color.Rgb(0x4A352A), Color.Rgb(0x7A4E2C), Color.Rgb(0xC9A04E), Color.Rgb(0xD8D2C6)];

    public static void Spectator(MeshBuilder b, Random dice, Color team, bool isCheering)
    {
        var (tunic, skin) = (Color.Lerp(team, Linen, dice.Between(0, 0.7f)), dice.Any(skins));
        b.Stand(default, new(0.52f, 0.46f, 0.36f), tunic, 0.82f);
        b.Stand(new(0, 0.46f, 0), new(0.38f, 0.3f, 0.36f), skin);
        b.Stand(new(0, 0.7f, 0.03f), new(0.43f, 0.16f, 0.41f), dice.Any(hair), 0.75f);
        foreach (var side in Sides)
        {
            Eye(b, side * 0.09f);
            if (isCheering) b.Rod(new(side * 0.22f, 0.36f, 0), new(side * 0.42f, 0.88f, -0.1f), 0.075f, skin, 3);
        }
        if (!isCheering) b.Stand(new(0, 0, -0.28f), new(0.42f, 0.16f, 0.3f), tunic.Shade(0.9f));
    }

    // A plain quad: hundreds of spectators are in view at once.
    static void Eye(MeshBuilder b, float x)
    {
        const float front = -0.185f, bottom = 0.555f, top = 0.645f;
        var (left, right) = (x - 0.03f, x + 0.03f);
        b.Quad(new(left, bottom, front), new(left, top, front), new(right, top, front), new(right, bottom, front), Gloom);
    }
}

/*
 * Holds the shapes of thirty guns as a table that pairs the point where shots leave with a
 * delegate that draws the gun. Setting up the table draws nothing: a delegate runs later, on a
 * Gunsmith that brings the mesh and the Body, Trim and Metal colours, so the recipes mostly name
 * roles instead of fixed colours. Most recipes are a single chain of calls. Five are written as
 * blocks, because they loop over repeated parts or reach through the smith to its MeshBuilder for
 * a tilt or a glow.
 */
using System.Numerics;

namespace Game.Content;

// Thirty guns, each told apart by its outline alone. The order is that of the list of models.
static partial class Props
{
    /// <summary>
    /// An entry carries no name or id, so its place is all that ties it to a model: number 1 below
    /// is index 0, and an entry put in the middle shifts all that follow. Measures run from back to
    /// front, then from low to high, then across: the first gun's Block reaches from -0.09 to 0.2,
    /// stands from 0.03 to 0.12 and is 0.085 wide. Muzzle is written by hand and must follow the
    /// front end: that gun's barrel stops at 0.24, and so does its Muzzle. Bands are made slightly
    /// larger than what they wrap, or they would vanish inside it.
    /// </summary>
    static readonly (Vector3 Muzzle, Action<Gunsmith> Build)[] guns =
    [
        // 1 Sprat 7: a tin toy with a short nose
        (new(0, 0.075f, 0.24f),
            g => g.Grip(g.Trim, 0.15f)
                .Block(-0.09f, 0.2f, 0.03f, 0.12f, 0.085f, g.Body)
                .Barrel(0.2f, 0.24f, 0.075f, 0.026f, g.Metal)
                .Box(-0.07f, -0.03f, 0.12f, 0.145f, 0.02f, g.Trim)
                .Box(0.15f, 0.18f, 0.12f, 0.14f, 0.02f, g.Trim)),
        // 2 Rivet 11: long slide, long magazine, a brake with slots
        (new(0, 0.08f, 0.4f),
            g => g.Grip(g.Trim)
                .Magazine(-0.035f, 0.1f, g.Body, 14, 0.065f, -0.12f)
                .Box(-0.11f, 0.25f, 0.03f, 0.125f, 0.08f, g.Body)
                .Box(0.25f, 0.38f, 0.025f, 0.13f, 0.095f, g.Trim)
                .Barrel(0.38f, 0.4f, 0.08f, 0.03f, g.Metal)
            .Box(0.28f, 0.3f, 0.06f, 0.11f, 0.1f, g.Body)
            .Box(0.33f, 0.35f, 0.06f, 0.11f, 0.1f, g.Body)
            .Box(0.0f, 0.04f, 0.06f, 0.1f, 0.085f, g.Trim)
            .Box(0.07f, 0.11f, 0.06f, 0.1f, 0.085f, g.Trim)),
        // 3 Lark 2: a thin beak
        (new(0, 0.08f, 0.42f),
            g => g.Grip(g.Trim, 0.16f)
                .Block(-0.08f, 0.14f, 0.035f, 0.115f, 0.06f, g.Body)
                .Barrel(0.1f, 0.42f, 0.08f, 0.018f, g.Metal)
                .Box(0.14f, 0.3f, 0.045f, 0.065f, 0.025f, g.Trim)
                .Box(0.39f, 0.41f, 0.09f, 0.13f, 0.012f, g.Trim)
                .Tube(-0.1f, -0.05f, 0.1f, 0.025f, g.Trim)),
        // 4 Hearth 2: two barrels, side by side
        (new(0, 0.08f, 0.68f),
            g => g.Stock(0.32f, g.Body, g.Trim)
                .Grip(g.Body, 0.11f)
                .Block(0, 0.17f, 0.02f, 0.12f, 0.13f, g.Trim)
                .Barrel(0.14f, 0.68f, 0.085f, 0.037f, g.Metal, -0.035f)
                .Barrel(0.14f, 0.68f, 0.085f, 0.037f, g.Metal, 0.035f)
            .Block(0.2f, 0.45f, 0.0f, 0.07f, 0.12f, g.Body).Box(0.5f, 0.53f, 0.04f, 0.13f, 0.16f, g.Trim)),
        // 5 Orchard 16: a pump on a tube
        (new(0, 0.1f, 0.78f),
            g => g.Stock(0.34f, g.Body, g.Trim)
                .Grip(g.Body, 0.11f)
                .Block(-0.03f, 0.22f, 0.015f, 0.14f, 0.095f, g.Metal)
                .Barrel(0.2f, 0.78f, 0.105f, 0.032f, g.Metal)
                .Tube(0.2f, 0.66f, 0.04f, 0.028f, g.Trim)
            .Block(0.28f, 0.48f, -0.015f, 0.085f, 0.11f, g.Body)
            .Box(0.33f, 0.345f, -0.018f, 0.09f, 0.115f, g.Trim)
            .Box(0.41f, 0.425f, -0.018f, 0.09f, 0.115f, g.Trim)
            .Box(0.74f, 0.76f, 0.13f, 0.165f, 0.015f, g.Trim)),
        // 6 Barrow 8: a drum that turns
        (new(0, 0.11f, 0.66f),
            g => g.Stock(0.27f, g.Body, g.Trim)
                .Grip(g.Body)
                .Box(-0.04f, 0.04f, 0.0f, 0.17f, 0.075f, g.Metal)
                .Tube(0.05f, 0.24f, 0.065f, 0.105f, g.Trim)
                .Tube(0.1f, 0.12f, 0.065f, 0.112f, g.Metal)
                .Tube(0.18f, 0.2f, 0.065f, 0.112f, g.Metal)
            .Box(0.0f, 0.3f, 0.165f, 0.195f, 0.05f, g.Metal)
            .Barrel(0.24f, 0.66f, 0.12f, 0.04f, g.Metal)
            .Block(0.3f, 0.5f, 0.01f, 0.09f, 0.09f, g.Body)),
        // 7 Clatter 20: a pipe with the magazine at its side
        (new(0, 0.075f, 0.5f),
            g => g.Grip(g.Trim)
                .Tube(-0.14f, 0.3f, 0.075f, 0.052f, g.Body)
                .Barrel(0.3f, 0.5f, 0.075f, 0.026f, g.Metal)
                .Tube(0.3f, 0.36f, 0.075f, 0.04f, g.Trim)
                .Wire(-0.12f, 0.2f, 0.07f, g.Trim)
            .Side(0.2f, 0.075f, 0.24f)),
        // 8 Zipper 32: a long tooth in front
        (new(0, 0.085f, 0.46f),
            g => g.Grip(g.Trim)
                .Box(-0.12f, 0.34f, 0.02f, 0.145f, 0.1f, g.Body)
                .Box(-0.06f, 0.28f, 0.07f, 0.1f, 0.106f, g.Trim)
                .Magazine(0.22f, 0.3f, g.Trim, -4, from: 0.03f)
                .Barrel(0.34f, 0.46f, 0.09f, 0.03f, g.Metal)
                .Box(-0.1f, -0.06f, 0.145f, 0.18f, 0.03f, g.Trim)
                .Box(0.28f, 0.31f, 0.145f, 0.18f, 0.03f, g.Trim)),
        // 9 Magpie 45: black and yellow with a fat belly
        (new(0, 0.085f, 0.52f),
            g => g.Grip(g.Trim)
                .Block(-0.15f, 0.16f, 0.02f, 0.14f, 0.09f, g.Trim)
                .Box(0.14f, 0.36f, 0.03f, 0.13f, 0.1f, g.Body)
                .Drum(0.23f, -0.07f, 0.115f, 0.09f, g.Body)
                .Barrel(0.36f, 0.52f, 0.085f, 0.034f, g.Metal)
                .Box(-0.12f, 0.12f, 0.17f, 0.19f, 0.03f, g.Body)
                .Box(-0.12f, -0.1f, 0.13f, 0.18f, 0.03f, g.Body)
                .Box(0.1f, 0.12f, 0.13f, 0.18f, 0.03f, g.Body)),
        // 10 Brick 30: a brick
        (new(0, 0.09f, 0.66f),
            g => g.Grip(g.Metal)
                .Block(-0.32f, -0.1f, -0.05f, 0.13f, 0.09f, g.Body)
                .Block(-0.14f, 0.36f, 0.0f, 0.17f, 0.12f, g.Body)
                .Curve(0.2f, g.Metal, 1.05f)
                .Block(0.34f, 0.52f, 0.03f, 0.14f, 0.105f, g.Metal)
                .Barrel(0.5f, 0.66f, 0.09f, 0.045f, g.Body)
            .Box(-0.05f, 0.25f, 0.09f, 0.12f, 0.126f, g.Trim).Box(0.0f, 0.04f, 0.17f, 0.21f, 0.03f, g.Trim)),
        // 11 Slab 5: the magazine behind the hand, a handle on top
        (new(0, 0.08f, 0.52f),
            g => g.Grip(g.Metal)
                .Block(-0.38f, 0.3f, -0.01f, 0.14f, 0.115f, g.Body)
                .Magazine(-0.19f, 0.2f, g.Trim, 6, 0.1f)
                .Box(-0.14f, 0.26f, 0.2f, 0.23f, 0.05f, g.Metal)
                .Box(-0.14f, -0.1f, 0.13f, 0.21f, 0.05f, g.Metal)
                .Box(0.22f, 0.26f, 0.13f, 0.21f, 0.05f, g.Metal)
                .Barrel(0.3f, 0.52f, 0.075f, 0.05f, g.Metal)
                .Box(-0.36f, -0.3f, 0.02f, 0.11f, 0.12f, g.Trim)),
        // 12 Tern 24: slim, with a frame for a stock
        (new(0, 0.085f, 0.78f),
            g => g.Grip(g.Trim)
                .Frame(-0.1f, 0.26f)
                .Block(-0.12f, 0.26f, 0.03f, 0.125f, 0.07f, g.Body)
                .Box(-0.06f, 0.24f, 0.07f, 0.085f, 0.075f, g.Trim)
                .Magazine(0.18f, 0.19f, g.Trim, -8, 0.07f)
                .Block(0.26f, 0.52f, 0.045f, 0.115f, 0.06f, g.Body)
                .Barrel(0.52f, 0.78f, 0.085f, 0.019f, g.Metal)
                .Scope(0.0f, 0.16f, 0.175f, 0.024f, g.Trim)),
        // 13 Fathom 1: eight-sided and very old
        (new(0, 0.09f, 1.0f),
            g => g.Stock(0.36f, g.Body, g.Trim, 0.08f)
                .Grip(g.Body, 0.11f)
                .Block(-0.02f, 0.18f, 0.02f, 0.12f, 0.08f, g.Trim)
                .Block(0.15f, 0.62f, 0.01f, 0.08f, 0.08f, g.Body)
                .Barrel(0.15f, 1.0f, 0.095f, 0.032f, g.Metal)
                .Box(0.4f, 0.43f, 0.005f, 0.13f, 0.09f, g.Trim)
                .Box(0.58f, 0.61f, 0.005f, 0.13f, 0.09f, g.Trim)
                .Scope(-0.04f, 0.3f, 0.19f, 0.026f, g.Trim)
                .Bolt(0.02f)),
        // 14 Lantern 3: a loop below, a lamp above
        (new(0, 0.09f, 0.88f),
            g => g.Stock(0.34f, g.Body, g.Trim, 0.07f)
                .Loop()
                .Block(-0.03f, 0.24f, 0.01f, 0.135f, 0.085f, g.Trim)
                .Barrel(0.22f, 0.88f, 0.1f, 0.03f, g.Metal)
                .Tube(0.22f, 0.74f, 0.045f, 0.024f, g.Metal)
                .Block(0.28f, 0.54f, -0.0f, 0.08f, 0.085f, g.Body)
            .Tube(0.0f, 0.17f, 0.22f, 0.058f, g.Trim)
            .Tube(0.165f, 0.18f, 0.22f, 0.045f, C(0x6FC7FF))
            .Box(0.05f, 0.12f, 0.13f, 0.18f, 0.03f, g.Metal)),
        // 15 Heron 6: legs and a long neck
        (new(0, 0.085f, 1.14f),
            g => g.Grip(g.Trim)
                .Frame(-0.08f, 0.3f)
                .Block(-0.1f, 0.3f, 0.03f, 0.12f, 0.065f, g.Body)
                .Block(0.3f, 0.6f, 0.045f, 0.11f, 0.05f, g.Body)
                .Barrel(0.55f, 1.06f, 0.085f, 0.017f, g.Metal)
                .Tube(1.03f, 1.14f, 0.085f, 0.032f, g.Trim)
                .Legs(0.56f, 0.05f, g.Trim)
                .Magazine(0.16f, 0.1f, g.Trim)
                .Scope(-0.06f, 0.26f, 0.2f, 0.034f, g.Trim)
                .Bolt(0.0f)),
        // 16 Rumble 60: a barrel in a sleeve full of holes
        (new(0, 0.09f, 0.86f),
            g => g.Grip(g.Metal)
                .Block(-0.34f, -0.12f, -0.04f, 0.12f, 0.09f, g.Metal)
                .Block(-0.14f, 0.32f, 0.0f, 0.17f, 0.13f, g.Body)
                .Tube(0.32f, 0.74f, 0.095f, 0.07f, g.Body)
                .Holes(0.38f, 4)
                .Barrel(0.74f, 0.86f, 0.095f, 0.036f, g.Metal)
                .Block(0.06f, 0.26f, -0.2f, 0.02f, 0.12f, g.Trim)
                .Handle(0.2f)
                .Legs(0.66f, 0.05f, g.Metal)),
        // 17 Boiler 100: cooled by a kettle of water
        (new(0, 0.1f, 0.88f),
            g => g.Grip(g.Metal)
                .Block(-0.26f, 0.28f, -0.0f, 0.19f, 0.13f, g.Body)
                .Tube(0.28f, 0.76f, 0.1f, 0.105f, g.Metal)
                .Tube(0.34f, 0.37f, 0.1f, 0.113f, g.Trim)
                .Tube(0.66f, 0.69f, 0.1f, 0.113f, g.Trim)
                .Barrel(0.76f, 0.88f, 0.1f, 0.036f, g.Body)
                .Tube(0.42f, 0.48f, 0.21f, 0.03f, g.Trim)
                .Belt(0.12f)
                .Handle(0.2f)),
        // 18 Furnace 200: three barrels that turn
        (new(0, 0.09f, 0.84f), g =>
        {
            // The two Trim discs hold the barrels and share their middle height of 0.09. A barrel
            // reaches 0.06 + 0.036 = 0.096 from that middle, which stays inside the disc radii of
            // 0.115 and 0.11; wider barrels would break through the rims.
            g.Grip(g.Metal)
                .Block(-0.24f, 0.26f, -0.02f, 0.2f, 0.16f, g.Body)
                .Tube(0.26f, 0.33f, 0.09f, 0.115f, g.Trim)
                .Tube(0.7f, 0.74f, 0.09f, 0.11f, g.Trim)
                .Belt(0.06f)
                .Handle(0.18f);
            // A step of 2.094 radians is a third of a turn. Cosine gives the height and sine the
            // sideways shift: i = 0 lies at height 0.15 in the middle, i = 1 and i = 2 at height
            // 0.06, about 0.052 to either side. The centres are about 0.104 apart and a barrel is
            // 0.072 thick, so they do not touch. Muzzle lies on the axis between them, not in one
            // of the barrels.
            for (var i = 0; i < 3; i++)
                g.Barrel(0.3f, 0.84f, 0.09f + MathF.Cos(i * 2.094f) * 0.06f, 0.036f, g.Metal, MathF.Sin(i * 2.094f) * 0.06f);
        }),
        // 19 Wren 5: small and round
        (new(0, 0.08f, 0.25f),
            g => g.Grip(g.Body, 0.14f)
                .Tube(-0.08f, 0.16f, 0.08f, 0.05f, g.Body)
                .Tube(-0.02f, 0.02f, 0.08f, 0.055f, g.Trim)
                .Tube(0.08f, 0.1f, 0.08f, 0.055f, g.Trim)
                .Barrel(0.16f, 0.25f, 0.08f, 0.022f, g.Metal)
                .Tube(-0.12f, -0.08f, 0.08f, 0.028f, g.Trim)),
        // 20 Ember 1: a coal in a cage
        (new(0, 0.085f, 0.33f),
            g => g.Grip(g.Trim)
                .Tube(-0.1f, 0.0f, 0.085f, 0.05f, g.Body)
                .Cells(0.06f, 0, 1, 0.085f, 0.062f, C(0xFF5A3C))
                .Tube(0.12f, 0.24f, 0.085f, 0.045f, g.Body)
                .Barrel(0.24f, 0.33f, 0.085f, 0.033f, g.Metal)
                .Box(-0.02f, 0.14f, 0.135f, 0.155f, 0.03f, g.Metal)
                .Box(-0.02f, 0.14f, 0.015f, 0.035f, 0.03f, g.Metal)),
        // 21 Thunderjug 3: a trumpet
        (new(0, 0.09f, 0.66f),
            g => g.Stock(0.3f, g.Body, g.Trim, 0.08f)
                .Grip(g.Body, 0.11f)
                .Block(-0.02f, 0.16f, 0.02f, 0.14f, 0.1f, g.Metal)
                .Block(0.14f, 0.38f, 0.0f, 0.08f, 0.1f, g.Body)
                .Tube(0.14f, 0.46f, 0.1f, 0.048f, g.Trim)
                .Tube(0.46f, 0.66f, 0.1f, 0.05f, g.Trim, end: 0.125f)
                .Tube(0.658f, 0.664f, 0.1f, 0.1f, Gunsmith.Dark)
                .Box(0.0f, 0.05f, 0.14f, 0.2f, 0.03f, g.Trim)),
        // 22 Gulp 3: a wide mouth with three cells behind it
        (new(0, 0.09f, 0.6f),
            g => g.Grip(g.Trim)
                .Block(-0.22f, 0.05f, 0.02f, 0.16f, 0.1f, g.Body)
                .Tube(0.05f, 0.36f, 0.09f, 0.05f, g.Metal)
                .Cells(0.11f, 0.1f, 3, 0.09f, 0.078f)
                .Tube(0.36f, 0.42f, 0.09f, 0.07f, g.Body)
                .Tube(0.42f, 0.6f, 0.09f, 0.07f, g.Body, end: 0.14f)
                .Tube(0.598f, 0.604f, 0.09f, 0.115f, Gunsmith.Dark)
                .Tube(0.12f, 0.34f, -0.02f, 0.03f, g.Trim)),
        // 23 Hornbill 50: the magazine on top, a proud bill in front
        (new(0, 0.075f, 0.54f), g =>
        {
            // Barrel and bill both start at 0.3, where the body ends. The bill's top at 0.045
            // stays just under the barrel, whose lower edge is at 0.075 - 0.028 = 0.047.
            g.Grip(g.Trim)
                .Block(-0.16f, 0.3f, 0.01f, 0.13f, 0.09f, g.Body)
                .Barrel(0.3f, 0.54f, 0.075f, 0.028f, g.Metal)
                .Box(0.3f, 0.46f, 0.0f, 0.045f, 0.07f, g.Trim)
                .Wire(-0.14f, 0.16f, 0.07f, g.Trim);
            // The magazine leans, and the smith's Box takes only straight ranges, so this goes to
            // the MeshBuilder, whose Box takes a middle and a full size. Inside Within the
            // magazine rises from 0 to 0.28, and its cap is 0.01 wider and deeper. The foot sits
            // at height 0.1 inside the body: tilted by 24 degrees, its higher corner comes to
            // about 0.118, still below the body's top at 0.13, so no gap shows.
            g.Mesh.Within(new(0, 0.1f, 0.12f), 0,
                b => b.Box(new(0, 0.14f, 0), new(0.06f, 0.28f, 0.09f), g.Trim).Box(new(0, 0.27f, 0), new(0.07f, 0.04f, 0.1f), g.Body),
                pitch: 24);
        }),
        // 24 Fizz 2: two bottles under pressure
        (new(0, 0.09f, 0.5f),
            g => g.Grip(g.Trim)
                .Tube(-0.18f, 0.24f, 0.09f, 0.045f, g.Body)
                .Barrel(0.24f, 0.5f, 0.09f, 0.028f, g.Metal)
                .Bottle(0.0f, 0.2f, 0.18f, 0.047f)
                .Bottle(0.12f, 0.34f, -0.015f, 0.05f)
                .Tube(0.3f, 0.34f, 0.09f, 0.045f, g.Trim)
                .Tube(0.4f, 0.43f, 0.09f, 0.042f, g.Body)),
        // 25 Plover 3: short, round-bellied, with a window
        (new(0, 0.08f, 0.5f),
            g => g.Grip(g.Body)
                .Shell()
                .Magazine(-0.2f, 0.16f, g.Trim, 10, 0.08f)
                .Barrel(0.28f, 0.5f, 0.08f, 0.022f, g.Metal)
                .Tube(0.3f, 0.36f, 0.08f, 0.036f, g.Trim)
                .Tube(-0.02f, 0.12f, 0.17f, 0.028f, g.Trim)
                .Tube(0.115f, 0.125f, 0.17f, 0.022f, C(0x6FC7FF))),
        // 26 Prism 4: light, caught between three rails
        (new(0, 0.09f, 0.74f), g =>
        {
            // The two Trim rings are the ends of the cage. The rails drawn next run from 0.14 to
            // 0.62, so they overlap each ring by 0.02 and stay joined to both.
            g.Grip(g.Trim)
                .Block(-0.3f, 0.1f, 0.0f, 0.16f, 0.1f, g.Body)
                .Tube(0.1f, 0.16f, 0.09f, 0.09f, g.Trim)
                .Tube(0.6f, 0.66f, 0.09f, 0.08f, g.Trim)
                .Barrel(0.66f, 0.74f, 0.09f, 0.04f, g.Metal);
            // Three rails, a third of a turn apart, as with the turning barrels above: one at
            // height 0.165 and two at about 0.052, some 0.065 to either side. Their inner edges
            // are 0.075 - 0.018 = 0.057 from the axis, which leaves room for the light at its
            // widest, 0.05.
            for (var i = 0; i < 3; i++)
                g.Tube(0.14f, 0.62f, 0.09f + MathF.Cos(i * 2.094f) * 0.075f, 0.018f, g.Body, MathF.Sin(i * 2.094f) * 0.075f);
            // Glow acts on what is added while it is set, so the body, rings and rails have to be
            // drawn before this.
            g.Mesh.Glow = 0.85f;
            // Two tapering tubes make one spindle, thickest in the middle. They meet at 0.38 with
            // the same radius of 0.05 and the same five sides, so their edges line up; change one
            // and the other must follow. The spindle runs from 0.18 to 0.58 and so hangs free,
            // 0.02 away from either ring.
            g.Tube(0.18f, 0.38f, 0.09f, 0.012f, Gunsmith.Cell, end: 0.05f, sides: 5)
                .Tube(0.38f, 0.58f, 0.09f, 0.05f, Gunsmith.Cell, end: 0.012f, sides: 5);
            // Without this, anything later added to the same mesh would glow too.
            g.Mesh.Glow = 0;
        }),
        // 27 Needle 9: fins and a point
        (new(0, 0.085f, 1.06f),
            g => g.Grip(g.Trim)
                .Block(-0.36f, -0.12f, -0.03f, 0.1f, 0.05f, g.Body)
                .Block(-0.14f, 0.34f, 0.03f, 0.13f, 0.075f, g.Body)
                .Tube(0.34f, 1.06f, 0.085f, 0.036f, g.Metal, end: 0.012f)
                .Fins(0.36f)
                .Box(-0.34f, -0.14f, 0.06f, 0.08f, 0.056f, g.Trim)
                .Scope(0.02f, 0.2f, 0.19f, 0.028f, g.Trim)
                .Bolt(0.02f)),
        // 28 Comet 5: rings along a rail
        (new(0, 0.09f, 1.08f), g =>
        {
            // The barrel is the rail that carries the rings, so it has to reach past the last of
            // them, which ends at 0.95. The cell in the stock is placed singly: a count of 1 makes
            // its step of 0 irrelevant.
            g.Grip(g.Trim)
                .Block(-0.32f, 0.16f, 0.0f, 0.15f, 0.09f, g.Body)
                .Barrel(0.16f, 1.08f, 0.09f, 0.022f, g.Metal)
                .Scope(-0.06f, 0.14f, 0.21f, 0.032f, g.Trim)
                .Cells(-0.24f, 0, 1, 0.075f, 0.075f);
            // Rings start every 0.16 and shrink towards the muzzle, from a radius of 0.088 at i =
            // 0 to 0.044 at i = 4. Behind each of the first four comes a cell, which falls in the
            // gap before the next ring: the first ring ends at 0.31, its cell is placed at 0.36
            // and the second ring starts at 0.44. The last pass asks for 0 cells, as no ring
            // follows. With more rings, both the 4 in that test and the barrel's length need a
            // look.
            for (var i = 0; i < 5; i++)
                g.Tube(0.28f + i * 0.16f, 0.31f + i * 0.16f, 0.09f, 0.088f - i * 0.011f, g.Body)
                    .Cells(0.36f + i * 0.16f, 0, i < 4 ? 1 : 0, 0.09f, 0.036f - i * 0.003f);
        }),
        // 29 Ton 80: a pan on top of a beam
        (new(0, 0.085f, 0.92f),
            g => g.Grip(g.Metal)
                .Block(-0.34f, -0.1f, -0.05f, 0.11f, 0.1f, g.Metal)
                .Block(-0.12f, 0.34f, 0.0f, 0.15f, 0.13f, g.Body)
                .Pan(0.14f)
                .Box(0.34f, 0.86f, 0.035f, 0.135f, 0.1f, g.Body)
                .Box(0.42f, 0.46f, 0.03f, 0.14f, 0.106f, g.Trim)
                .Box(0.58f, 0.62f, 0.03f, 0.14f, 0.106f, g.Trim)
                .Barrel(0.86f, 0.92f, 0.085f, 0.042f, g.Metal)
                .Legs(0.72f, 0.04f, g.Metal)),
        // 30 Geyser 6: a tank, coils and a nozzle
        (new(0, 0.09f, 0.86f), g =>
        {
            // The mouth is not hollow: a thin dark disc stands for the opening. It reaches from
            // 0.858 to 0.864, just past the nozzle's end at 0.86, or the nozzle would cover it.
            // Its radius of 0.045 leaves a rim of the nozzle's 0.06 to be seen.
            g.Grip(g.Trim)
                .Block(-0.26f, 0.16f, -0.0f, 0.18f, 0.13f, g.Body)
                .Tube(0.16f, 0.74f, 0.09f, 0.05f, g.Metal)
                .Tube(0.74f, 0.86f, 0.09f, 0.095f, g.Body, end: 0.06f)
                .Tube(0.858f, 0.864f, 0.09f, 0.045f, Gunsmith.Dark);
            // Five coils, 0.045 long with gaps of 0.055, the first from 0.2 to 0.245 and the last
            // from 0.6 to 0.645, so they stay clear of both body and nozzle. Even ones take Body
            // and odd ones Trim.
            for (var i = 0; i < 5; i++) g.Tube(0.2f + i * 0.1f, 0.245f + i * 0.1f, 0.09f, 0.085f, i % 2 == 0 ? g.Body : g.Trim);
            // The tank's underside, 0.26 - 0.085 = 0.175, sinks slightly into the body, whose top
            // is at 0.18, so it does not float.
            g.Bottle(-0.2f, 0.12f, 0.26f, 0.085f).Bottle(0.06f, 0.22f, -0.07f, 0.055f);
        }),
    ];
}

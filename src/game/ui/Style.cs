using System.Numerics;
using Game.Backend;

namespace Game.Ui;

/// <summary>The interface's colours, fonts, plates and animations. Views take their look from here.</summary>
public static class Style
{
    // ---- colours

    public static readonly Color Ink = Color.Rgb(0x141A33);
    public static readonly Color Text = Color.White;
    public static readonly Color Dim = Color.Rgb(0x9FB0DA);
    public static readonly Color Gold = Color.Rgb(0xFFC93C);
    public static readonly Color Green = Color.Rgb(0x7BD34F);
    public static readonly Color Red = Color.Rgb(0xFF4D5A);
    public static readonly Color Icon = Color.Rgb(0xE9EEFF);
    public static readonly Color IconShadow = new(6, 10, 30, 110);

    /// <summary>The tutorials' colours for the hand that moves and the hand that aims.</summary>
    public static readonly Color Move = Color.Rgb(0x2F38FF), Aim = Color.Rgb(0xFF1C2E);

    /// <summary>The fill of every bar that shows experience.</summary>
    public static readonly Color Experience = Color.Rgb(0x4AA3F0);

    /// <summary>Behind everything: bright where the eye should go, then darker outwards.</summary>
    public static readonly Color[] Ground = [Color.Rgb(0x3F5FB0), Color.Rgb(0x24336E), Color.Rgb(0x151C42)];

    /// <summary>Over what must wait while something more important is open.</summary>
    public static readonly Color Shade = new(9, 13, 34, 190);

    // ---- type

    /// <summary>For titles, buttons and numbers that matter.</summary>
    public static readonly Font TitleFont = new("content/type/RussoOne.ttf", "content/type/Kanit.ttf", "content/type/Rubik.ttf");

    /// <summary>For all the rest.</summary>
    public static readonly Font TextFont = new("content/type/Rubik.ttf", "content/type/Kanit.ttf", "content/type/RussoOne.ttf");

    public const float HugeSize = 62, TitleSize = 48, HeadingSize = 34, ButtonSize = 32, TextSize = 26, SmallSize = 22;

    /// <summary>Between the edge of the window and what stands nearest to it.</summary>
    public const float ScreenMargin = 36;

    // ---- plates

    const float OutlineWidth = 4;

    static PlateLook Make(uint top, uint bottom, uint edge, float radius, float lip, float gloss = 0) => new()
    {
        Top = Color.Rgb(top), Bottom = Color.Rgb(bottom), Edge = Color.Rgb(edge).Fade(0.68f),
        Outline = Ink, OutlineWidth = OutlineWidth, Radius = radius, Lip = lip, Gloss = gloss,
    };

    /// <summary>Holds the parts of a screen.</summary>
    public static readonly PlateLook Panel = Make(0x33427F, 0x202B5B, 0x6F86D6, 32, 8);

    /// <summary>Lies on a panel and holds smaller things.</summary>
    public static readonly PlateLook Inset = Make(0x2B3765, 0x1E274C, 0x4A5A96, 22, 4);

    /// <summary>What a bar or a text to write runs in.</summary>
    public static readonly PlateLook Track = Make(0x141B3C, 0x141B3C, 0x2F3C70, 14, 0);

    /// <summary>The one main action of a screen.</summary>
    public static readonly PlateLook Main = Make(0x8EE857, 0x46AE2C, 0xD8FFB0, 24, 8, 0.16f);

    /// <summary>What is chosen or advised.</summary>
    public static readonly PlateLook Advised = Make(0xFFD24A, 0xF09A1C, 0xFFF0B0, 20, 7, 0.18f);

    /// <summary>Any other action.</summary>
    public static readonly PlateLook Plain = Make(0x5F79D8, 0x3B52AE, 0xA9BCFF, 20, 7, 0.1f);

    /// <summary>An action that waits in the background: tabs, switches that are off.</summary>
    public static readonly PlateLook Quiet = Make(0x3A4B8C, 0x293668, 0x6F86D6, 20, 6);

    /// <summary>Warnings, and what cannot be undone.</summary>
    public static readonly PlateLook Danger = Make(0xFF6B74, 0xC92F45, 0xFFB9BE, 20, 7, 0.12f);

    /// <summary>What the player moves on a switch or a slider.</summary>
    public static readonly PlateLook Knob = new()
    {
        Top = Color.White, Bottom = Color.Rgb(0xC9D4F5), Outline = Ink, OutlineWidth = 3, Lip = 3,
    };

    /// <summary>A tab whose page has news. Its text is black. It is not yellow, which marks the selected tab.</summary>
    public static readonly PlateLook News = Make(0xDCE6FF, 0x9DB2F0, 0xFFFFFF, 20, 0, 0.1f);

    /// <summary>A pale, warm plate for black text.</summary>
    public static readonly PlateLook Highlight = Make(0xFFF6D6, 0xFFD970, 0xFFFFFF, 20, 0, 0.1f);

    /// <summary>The red disc of a counter or a mark.</summary>
    public static readonly PlateLook Alert = new() { Top = Red, Bottom = Red.Shade(0.86f), Outline = Ink, OutlineWidth = 3, Radius = 19 };

    /// <summary>Darkens a cell that is locked.</summary>
    public static readonly PlateLook Veil = new() { Top = Shade, Bottom = Shade, Radius = 22 };

    static readonly PlateLook grey = Make(0x8E9BB8, 0x5B6788, 0xB9C4DD, 22, 7), green = Make(0x55C46A, 0x2B8A4C, 0x9CF0A6, 22, 7),
        blue = Make(0x4AA3F0, 0x2766C8, 0x9AD2FF, 22, 7), violet = Make(0x9A4BF2, 0x5A22B8, 0xCFA0FF, 22, 7),
        gold = Make(0xFFCF4D, 0xD9861A, 0xFFF0B0, 22, 7);

    /// <summary>The plate of a card.</summary>
    public static PlateLook Of(RarityToken rarity) => rarity switch
    {
        RarityToken.Frame => grey,
        RarityToken.Uncommon => blue,
        RarityToken.Rare => violet,
        RarityToken.Legendary => gold,
        _ => green,
    };

    /// <summary>The plate of a card in a colour of one's own.</summary>
    public static PlateLook Of(Color color) => grey with
    {
        Top = Color.Lerp(color, Color.White, 0.08f),
        Bottom = color.Shade(0.66f),
        Edge = Color.Lerp(color, Color.White, 0.5f).Fade(0.68f),
    };

    // ---- movements

    /// <summary>How long a plate takes to appear.</summary>
    public const float AppearSeconds = 0.25f;

    const float UnusableOpacity = 0.5f;

    const float AppearSlide = 20, AppearStagger = 0.035f;

    public const float PressSeconds = 0.16f, PressScale = 0.97f, HoverLight = 1.07f, PressLight = 0.92f;

    /// <summary>Lets the parts of a screen slide in, one after another.</summary>
    public static void Appear(Element view)
    {
        var index = 0;
        foreach (var child in view.Children)
        {
            if (child is not Element part || !part.Active) continue;
            var (place, opacity) = (part.AnchoredPosition, part.Opacity);
            void Show(float t)
            {
                part.Opacity = opacity * t;
                part.AnchoredPosition = place - new Vector2(0, AppearSlide * (1 - t));
            }
            Show(0);
            Tween.Run(part, AppearSeconds, Show, Curves.OutCubic, delay: AppearStagger * index++);
        }
    }

    /// <summary>Dims a disabled control's children. Its own opacity stays free for showing and hiding it.</summary>
    public static void ShowUsable(Element control)
    {
        foreach (var child in control.Children)
            if (child is Element part) part.Opacity = control.IsInteractable ? 1 : UnusableOpacity;
    }

    /// <summary>Shows a control's pressed and hovered states on its plate.</summary>
    public static void ShowTouch(Element control, Plate face)
    {
        face.Sunk = control.IsPressed ? 1 : 0;
        face.Light = control.IsPressed ? PressLight : control.IsHovered ? HoverLight : 1;
    }

    /// <summary>Draws attention to something that has just changed.</summary>
    public static Tween Pop(Element element, float force = 0.15f) =>
        Tween.Run(element, 0.3f, t => element.Scale = 1 + force * MathF.Sin(t * MathF.PI), Curves.Linear);
}

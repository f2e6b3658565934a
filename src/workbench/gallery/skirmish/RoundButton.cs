using Game.Ui;
using GameEngine;

namespace Workbench.Gallery.Skirmish;

/// <summary>A button for a thumb, with a key of its own and a ring that shows when it is ready again.</summary>
sealed class RoundButton : PlateButton
{
    readonly Ring ring;

    public RoundButton(string name, string icon, Color color, float side, KeyCode key, string keyName, Action press)
        : base(name, Style.Of(color) with { Radius = side / 2, Lip = 6 })
    {
        Size = new(side, side);
        Face.Children.Add(new IconView(icon, side * 0.66f, Color.White));
        Children.Add(ring = new("Ready") { Anchor = Anchor.Fill, Margin = 2, Thickness = 7, Color = Color.White, HasOwnLayer = true });
        Children.Add(new KeyCap(keyName) { Anchor = Anchor.Bottom, Y = -18 });
        Add(new KeyFinger(key));
        Pressed.Listen(_ => press());
        Ready = 1;
    }

    /// <summary>From 0 to 1.</summary>
    public float Ready
    {
        set
        {
            ring.Visible = value < 1;
            if (value < 1) ring.Fill = MathF.Round(value * 40) / 40;
            Face.Light = value < 1 ? 0.62f : 1;
        }
    }
}

/// <summary>Tells which key does the same.</summary>
sealed class KeyCap : Plate
{
    public KeyCap(string key) : base("Key")
    {
        Look = new() { Top = Style.Ink, Bottom = Style.Ink, Edge = Color.White.Fade(0.35f), Radius = 9 };
        Size = new(key.Length > 1 ? 30 + key.Length * 13 : 32, 32);
        BlocksTouches = false;
        Children.Add(new BodyText { Anchor = Anchor.Fill, Align = Align.Middle, Text = key, FontSize = Style.SmallSize });
    }
}

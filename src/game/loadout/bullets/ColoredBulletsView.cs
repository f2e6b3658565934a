/*
 * AddTo builds a plate with a caption on the left and an empty row beside it, and hangs it into
 * the home screen's place for bullets. ColoredBulletsLayout fills the row, calling ColorButton
 * once for each colour it has no button for.
 */
using Game.Menu;
using Game.Ui;

namespace Game.Loadout;

/// <summary>The row of bullet colours on the first view, where the offer behind a locked colour can open at once.</summary>
public static class ColoredBulletsView
{
    const float Side = 48, CaptionWidth = 140;

    public static void AddTo(MenuFrame menu)
    {
        // The caption starts at 12 and is 140 - 12 = 128 wide, so it ends at 140, where this row
        // begins.
        var colors = new Row("Colors")
        {
            Anchor = Anchor.Fill, OffsetMin = new(CaptionWidth, 0), OffsetMax = new(-6, 0), Gap = 16, Align = Align.Middle,
        };
        var caption = new Heading("Title")
        {
            Anchor = Anchor.Left, X = 12, Size = new(CaptionWidth - 12, 40), Align = Align.Middle,
            Text = GetString("Bullets").ToUpper(), FontSize = Style.SmallSize, Wraps = false,
        };
        var row = new Plate("BulletColors") { Anchor = Anchor.Fill, Look = Style.Inset, Children = { caption, colors } };
        // The layout sits on the whole plate, so hiding itself hides the caption too.
        row.Add(new ColoredBulletsLayout { ColoredBulletButtonTemplate = ColorButton, Container = colors });
        menu.Home.Bullets.Children.Add(row);
    }

    /// <summary>
    /// The circles share a centre: the knob has radius 24, the disc is inset by 3 and has 21, and
    /// the ring reaches 4 outside and has 28.
    /// </summary>
    static ColoredBulletButton ColorButton()
    {
        Image disc;
        Element locked, bullet, ring;
        var button = new PlateButton("Color", Style.Knob with { Radius = Side / 2 })
        {
            Size = new(Side, Side),
            Face =
            {
                Children =
                {
                    (disc = new("Disc") { Anchor = Anchor.Fill, Margin = 3, Radius = Side / 2 - 3 }),
                    (locked = new IconView("padlock", 28, Style.Ink.Fade(0.7f)) { Shadow = Color.Clear }),
                    (bullet = new IconView("bullets", 32, Style.Ink) { Shadow = Color.Clear }),
                    (ring = new SelectionFrame(radius: Side / 2 + 4) { Margin = -4 }),
                },
            },
        };
        return button.Add(new ColoredBulletButton
        {
            Button = button, ButtonImage = disc, LockImageObject = locked, BulletImageObject = bullet, OutlineImageObject = ring,
        });
    }
}

/*
 * Builds the roulette's cabinet and connects it to the code that moves it. AddTo layers the lamps,
 * the window with the strip, and the marker, then gives RouletteStrip the strip element, the
 * marker and the lit lamps to animate. The strip calls Cell for each of its cells, and
 * BonusRouletteBehaviour gets the finished strip to roll. Cell width and lamp spacing are shared
 * between layout and motion, so both must come from the same constants.
 */
using Game.Content;
using Game.Menu;
using Game.Shop;
using Game.Ui;

namespace Game.Progression;

/// <summary>The roulette: a strip of gifts in a window with a rim of lamps, and a marker in its middle.</summary>
public static class RouletteView
{
    const float CellWidth = 200, CellHeight = 300, Rim = 46, LampSide = 20, LampStep = 56;
    /// <summary>
    /// Comes to 440. Inside the two rims the well is 348 high and its window 344, which leaves 22
    /// units above and below a cell.
    /// </summary>
    const float CabinetHeight = CellHeight + 2 * Rim + 48;
    const int LampsPerRow = 24;

    public static BonusRouletteBehaviour AddTo(MenuFrame menu, RewardsBehaviour rewards)
    {
        var view = new DailyGameView("Roulette");
        var cells = new Element("Strip") { Size = default, HasOwnLayer = true };
        // The strip tilts the marker as cells pass, and it turns about its pivot, a quarter of its
        // height below the top.
        var tongue = new Image("Marker")
        {
            Anchor = Anchor.Top with { Pivot = new(0.5f, 0.75f) }, Y = -20, Size = new(84, 126), Sprite = GamePictures.Marker,
            HasOwnLayer = true,
        };
        var flash = new RewardFlash();
        var cabinet = new Plate("Cabinet")
        {
            Size = new(DailyGameView.StageWidth, CabinetHeight), Look = Style.Danger with { Radius = 40, Gloss = 0 },
        };
        view.Stage.Children.Add(cabinet);
        view.Stage.Children.Add(flash);
        Element darkLamps = new("Lamps"), litLamps = new("Lit lamps") { HasOwnLayer = true };
        cabinet.Children.Add(darkLamps);
        cabinet.Children.Add(litLamps);
        // The 48 dark and 24 lit lamps are built only when the game is first shown. Their two
        // parents are added at once, so they keep their place before the well.
        view.WhenFirstShown(() =>
        {
            AddLamps(darkLamps, Style.Advised.Bottom.Shade(0.7f), every: 1);
            AddLamps(litLamps, Color.Rgb(0xFFF6B0), every: 2);
        });
        cabinet.Children.Add(new Plate("Well")
        {
            Anchor = Anchor.Fill, OffsetMin = new(24, Rim), OffsetMax = new(-24, -Rim), Look = Style.Track,
            Children = { new Mask("Window") { Anchor = Anchor.Fill, Margin = 2, Children = { cells } } },
        });
        cabinet.Children.Add(tongue);
        // BonusWidth has to match the width that Cell gives its element, since the strip works out
        // from it which cell is under the marker.
        var strip = cells.Add(new RouletteStrip
        {
            BonusCellTemplate = Cell, BonusWidth = CellWidth, Tongue = tongue, LitLamps = litLamps, LampStep = LampStep,
        });
        var item = view.AddTo(menu, rewards);
        return view.Add(new BonusRouletteBehaviour { View = view, NavigationItem = item, Strip = strip, Flash = flash });
    }

    /// <summary>The picture on the game's card.</summary>
    public static Element Icon() => new("Roulette icon")
    {
        Children =
        {
            new IconView("Wheel", GamePictures.Wheel, 260, Color.White) { Y = -8 },
            new IconView("Money", Pictures.Of(Currency.Soft, 3), 130, Color.White) { Y = -8 },
            new Image("Marker") { Y = 112, Size = new(48, 72), Sprite = GamePictures.Marker },
        },
    };

    static void AddLamps(Element parent, Color color, int every)
    {
        var look = Style.Knob with { Top = color, Bottom = color, Radius = LampSide / 2, Lip = 0, OutlineWidth = 2 };
        foreach (var side in (int[])[-1, 1])
        {
            var row = new Element("Row") { Y = side * (CabinetHeight - Rim) / 2, HasOwnLayer = every > 1 };
            // With a step of 2 only the even lamps are made, from X -644 to 588. Moved by one
            // LampStep they run from -588 to 644, exactly over the odd ones.
            for (var i = 0; i < LampsPerRow; i += every)
                row.Children.Add(new Plate("Lamp") { X = (i - (LampsPerRow - 1) / 2f) * LampStep, Size = new(LampSide), Look = look });
            parent.Children.Add(row);
        }
    }

    static BonusScrollCell Cell()
    {
        var icon = new IconView("Picture", null, 176, Color.White) { Y = 26 };
        var count = new Heading("Count") { Anchor = Anchor.Bottom, Y = 18, Size = new(186, 60), Align = Align.Middle, FontSize = 38 };
        var highlight = new Plate("Highlight")
        {
            Anchor = Anchor.Fill, Look = Style.Advised with { Radius = 22 }, Active = false,
            Children = { new Image("Rays") { Y = 26, Size = new(CellWidth), Sprite = Sunburst.White } },
        };
        var ground = new Plate("Ground") { Anchor = Anchor.Fill, Margin = 4, Children = { highlight, icon, count } };
        // The pivot is on the left edge because RouletteStrip places cells by their left edges. A
        // centred pivot would shift each cell by half its width against the marker.
        var cell = new Element("Gift")
        {
            Pivot = new(0, 0.5f), Y = 3, Size = new(CellWidth, CellHeight), HasOwnLayer = true, Children = { ground },
        };
        return cell.Add(new BonusScrollCell { Ground = ground, Icon = icon, CountText = count, HighlightPanel = highlight });
    }
}

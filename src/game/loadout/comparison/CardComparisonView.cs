/*
 * Builds the comparison screen and hands its parts to CardComparisonBehaviour, which fills it. The
 * captions stand outside the scroll view, so they stay in place while the columns move sideways.
 * CardColumn serves as the template and is called for each card whenever the columns are rebuilt.
 * Captions and columns line up because both use Lines, the same margins and one entry for each of
 * CardComparisonBehaviour.Rows.
 */
using Game.Battle.Hud;
using Game.Content;
using Game.Menu;
using Game.Ui;

namespace Game.Loadout;

/// <summary>The comparison: a table with the stats' captions on the left, and a column for each card that scrolls sideways.</summary>
public static class CardComparisonView
{
    /// <summary>
    /// Both sides reserve HeadHeight above the rows and FootHeight below them; a column puts its
    /// card and its result there, while the captions leave the space free apart from the clear
    /// button.
    /// </summary>
    const float CaptionsWidth = 480, HeadHeight = 290, FootHeight = 84, Margin = 20;

    public static void AddTo(MenuFrame menu)
    {
        var clear = new PlateButton("Clear", Style.Danger)
        {
            Anchor = Anchor.TopLeft, AnchoredPosition = new(30, -30), Size = new(320, 80), Text = GetString("Clear").ToUpper(),
        };
        // The padding of 6 makes up for the scroll view's smaller margin: 20 - 6 + 6 = 20, the
        // margin of the captions, so the rows start at the same height.
        var columns = new Row("Columns") { FitWidth = true, Gap = 12, Padding = 6, StretchAcross = true };
        var captions = Lines();
        var table = new Panel("Table")
        {
            Anchor = Anchor.Fill,
            Children =
            {
                new Element("Captions") { Anchor = Anchor.Fill, Margin = Margin, Children = { captions } },
                clear,
                new ScrollView("List")
                {
                    Anchor = Anchor.Fill, OffsetMin = new(CaptionsWidth, Margin - 6), OffsetMax = new(-Margin, 6 - Margin),
                    IsVertical = false, IsHorizontal = true, Content = columns,
                },
            },
        };
        var screen = new MenuScreen("Comparison") { Title = { Text = GetString("Comparison").ToUpper() }, Body = { Children = { table } } };
        // The empty captions column is already part of the layout; its lines are made when the
        // screen is first shown.
        screen.WhenFirstShown(() => AddCaptions(captions));
        // The navigation item must be stored before the behaviour is made, which reads it back
        // from menu.Navigation.
        menu.Navigation.CardsCompareItem = menu.AddScreen(screen);
        screen.Add(new CardComparisonBehaviour
        {
            NavigationItem = menu.Navigation.CardsCompareItem, SpawnPoint = columns, CompareTemplate = CardColumn, ClearButton = clear,
        });
    }

    /// <summary>The captions and every column lay out their rows alike, so that they line up in a window of any height.</summary>
    static Column Lines() => new("Rows")
    {
        Anchor = Anchor.Fill, OffsetMin = new(0, FootHeight), OffsetMax = new(0, -HeadHeight - 16),
        ShareLength = true, StretchAcross = true,
    };

    static void AddCaptions(Column lines)
    {
        foreach (var (index, row) in CardComparisonBehaviour.Rows.Index())
        {
            var line = new Row { Anchor = Anchor.Fill, OffsetMin = new(16, 0), Gap = 10 };
            line.Children.Add(new BodyText("Caption") { Text = row.Caption().ToUpper(), FitWidth = true, FitHeight = true });
            // The last row stands for the second resource and any earlier cost row for the first,
            // so the two cost rows must stay at the end of Rows, in that order. The amount is
            // hidden, as this line is just a caption.
            if (row.IsCost)
                line.Children.Add(new ResourceCost(isFirst: row != CardComparisonBehaviour.Rows[^1], 30) { Amount = { Active = false } });
            var stripe = Style.Track with { Edge = Color.Clear, Outline = Color.Clear };
            // Every row gets a plate, but those at even indexes are the visible ones: of 11 rows,
            // 0, 2, 4, 6, 8 and 10 are striped.
            lines.Children.Add(new Plate("Stripe") { Look = stripe, Visible = index % 2 == 0, Children = { line } });
        }
    }

    static CardComparisonInfoBehaviour CardColumn()
    {
        // Gives the name and the class the same one-line form; returning T keeps the label's own
        // type for the caller.
        static T Line<T>(T label, Anchor anchor, float y) where T : Label
        {
            label.Anchor = anchor;
            label.Y = y;
            label.Size = new(308, 38);
            label.Align = Align.Middle;
            label.MinFontSize = Style.SmallSize;
            label.Wraps = false;
            label.Outline = Style.Ink;
            return label;
        }

        Heading name = Line(new Heading("Name") { FontSize = 28 }, Anchor.Bottom, 44);
        var level = new Heading("Level")
        {
            Anchor = Anchor.TopLeft, AnchoredPosition = new(16, -12), Size = new(220, 34), FontSize = 24,
        };
        var type = Line(new BodyText("Class") { FontSize = Style.SmallSize }, Anchor.Bottom, 10);
        var picture = new IconView("Picture", null, 190, Color.White) { Anchor = Anchor.Top, Y = -24 };
        var remove = new IconButton("cancel", 48, Style.Danger)
        {
            Name = "Remove", Anchor = Anchor.TopRight, AnchoredPosition = new(-10, -10),
        };
        var head = new Plate("Card")
        {
            Anchor = Anchor.Top, Size = new(314, HeadHeight), Children = { picture, level, name, type, remove },
        };
        var lines = Lines();
        // One label for each entry of Rows, in the same order, because Initialized pairs them by
        // position and because an equal count gives the rows the same height as the captions.
        Heading[] texts = [.. CardComparisonBehaviour.Rows.Select(_ => new Heading("Value") { Align = Align.Middle, FontSize = 30 })];
        foreach (var text in texts) lines.Children.Add(text);
        var result = new AmountView("Result", Pictures.Sign("trophy-cup", Style.Gold), 44) { Anchor = Anchor.Bottom, Y = 4 };
        var column = new Element("Column") { Width = 324, Children = { head, lines, result } };
        return column.Add(new CardComparisonInfoBehaviour
        {
            RemoveButton = remove, IconImage = picture, BackgroundImage = head, NameText = name, TypeText = type, LevelText = level,
            RowTexts = texts, ResultText = result.Number,
        });
    }
}

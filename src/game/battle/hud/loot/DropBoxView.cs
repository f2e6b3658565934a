using System.Numerics;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The element trees of the nearby-loot panel at the right edge, and of its rows.</summary>
public static class DropBoxView
{
    const float Width = 620, RowWidth = Width - 44, RowHeight = DropBoxLayout.ButtonHeight - 18, TextX = 140;

    /// <summary>Rows are sized for a thumb; a mouse needs less, and the field needs the room.</summary>
    const float Scale = 0.74f;

    /// <summary>The smallest text that can be read at that scale.</summary>
    const float TextSize = 30;

    public static DropBoxLayout Build()
    {
        Heading title;
        var close = HudStyle.CloseButton("Close", 50, Style.Plain);
        close.Anchor = Anchor.TopRight;
        close.AnchoredPosition = new(-22, -12);
        ScrollView list;
        var panel = new Panel("Nearby loot")
        {
            // It shrinks at its lower edge, so that the next item comes under the mouse that has taken the first.
            Anchor = Anchor.BottomRight with { Pivot = Vector2.One }, AnchoredPosition = new(-24, 785), Size = new(Width, 265),
            Scale = Scale, Active = false, HasOwnLayer = true,
            Children =
            {
                (title = new("Title") { Anchor = Anchor.TopLeft, AnchoredPosition = new(28, -12), Size = new(480, 54), FontSize = 40 }),
                close,
                (list = new("Rows") { Anchor = Anchor.Fill, OffsetMin = new(0, 6), OffsetMax = new(0, -66) }),
            },
        };
        return panel.Add(new DropBoxLayout
        {
            BoxInventoryButtonTemplate = new(Row), NearbyText = title, CloseButton = close, ScrollRect = list,
        });
    }

    static Element Row()
    {
        const float textWidth = RowWidth - TextX - 16;
        var row = new PlateButton("Loot", Style.Quiet) { Anchor = Anchor.Top with { Pivot = new(0.5f) }, Size = new(RowWidth, RowHeight) };
        var face = row.Face;
        var name = new Heading("Name") { Width = textWidth, FitHeight = true, FontSize = TextSize, LineSpacing = 0.9f };
        var type = new BodyText("Type") { Size = new(textWidth, 36), FontSize = TextSize, Color = Style.Dim };
        var level = new BodyText("Level") { Size = type.Size, FontSize = TextSize, Color = Style.Gold };
        // A frame's long name may take a second line, since a frame has no level.
        var texts = new Column("Texts") { Width = textWidth, FitHeight = true, Across = Align.Start, Children = { name, type, level } };
        var empty = new PlateLook { Top = Color.Clear, Bottom = Style.Red.Fade(0.75f), Edge = Style.Red, Radius = 16 };
        row.Add(new DropBoxButton
        {
            LayoutButton = row,
            RarityIcon = face.Put(new Image("Rarity") { Size = new(112) }, 10, 0),
            OutlineImage = face.Put(new Plate("Empty") { Size = new(112), Look = empty }, 10, 0),
            IconImage = face.Put(new IconView("Picture", null, 108, Color.White), 12, 0),
            ProjectilesCountText = face.Put(new Heading("Bullets") { Size = new(104, 36), Align = Align.End, Color = Style.Gold }, 10, -36),
            NoticeText = name, TypeText = type, LevelText = level,
            KeyCap = face.Put(new KeyCap(GameAction.TakeLoot, 54), -6, 40),
        });
        face.Put(texts, TextX, 0);
        return row;
    }
}

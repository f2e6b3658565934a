/*
 * Builds a row of equally wide passive skill cells and hands back the component of each, so that
 * the caller can fill them with data. AddCells works out the width from the row, has Cell make the
 * button with its pictures and texts, and puts the buttons into the row. Nothing is kept here
 * between calls, and the texts are still without content when the cells are returned.
 */
using Game.Ui;

namespace Game.Loadout;

/// <summary>The cells of a gun's passive skills.</summary>
public static class PassiveSkillView
{
    /// <summary>
    /// Shared by the row, each button and its info panel, so the panel covers exactly one cell.
    /// </summary>
    public const float Height = 236;

    const int Count = 3;
    const float Gap = 20;

    /// <summary>Fills a row, which has its width, with a cell for each skill that a gun can have.</summary>
    public static CardPassiveSkillWithDescription[] AddCells(Row row)
    {
        row.Gap = Gap;
        row.Height = Height;
        // The gaps lie only between cells, so one gap is added before dividing and taken off each
        // share: a row 640 wide gives 660 / 3 - 20 = 200, and 3 * 200 + 2 * 20 is 640 again. The
        // row's width must be set before this. Spreading into an array runs Cell once per skill,
        // so the loop below and the caller see the same objects.
        CardPassiveSkillWithDescription[] cells = [.. Enumerable.Range(0, Count).Select(_ => Cell((row.Width + Gap) / Count - Gap))];
        foreach (var cell in cells) row.Children.Add(cell.Object);
        return cells;
    }

    static CardPassiveSkillWithDescription Cell(float width)
    {
        IconView picture;
        // These locals are assigned inside the nested initializer, so the whole tree is one
        // expression and its parts can still be handed to the component at the end. The level's
        // width of width - 160 leaves room for the picture on its left and the info icon on its
        // right.
        Heading level, name;
        BodyText hint, description;
        Element enabled, info;
        var cell = new PlateButton("Skill", Style.Inset)
        {
            Size = new(width, Height),
            Face =
            {
                Children =
                {
                    (enabled = new Plate("Enabled")
                    {
                        Anchor = Anchor.Fill, Look = Style.Plain with { Radius = 22, Lip = 4 },
                        Children = { new CheckMark(side: 56) { Anchor = Anchor.Bottom, AnchoredPosition = new(0, 16), Active = true } },
                    }),
                    (picture = new("Picture", null, 84, Color.White) { Anchor = Anchor.TopLeft, AnchoredPosition = new(14, -10) }),
                    (level = new("Level")
                    {
                        Anchor = Anchor.TopLeft, AnchoredPosition = new(106, -30), Size = new(width - 160, 44), Color = Style.Gold,
                        FontSize = 28, MinFontSize = Style.SmallSize, Wraps = false,
                    }),
                    new IconView("info", 34, Style.Dim) { Anchor = Anchor.TopRight, AnchoredPosition = new(-12, -12) },
                    (name = new("Name")
                    {
                        Anchor = Anchor.Top, Y = -92, Size = new(width - 20, 60), Align = Align.Middle,
                        FontSize = Style.TextSize, MinFontSize = Style.SmallSize, LineSpacing = 0.9f,
                    }),
                    (hint = new("Hint")
                    {
                        Anchor = Anchor.Bottom, Y = 6, Size = new(width - 20, 80), Align = Align.Middle, Color = Style.Dim,
                        FontSize = Style.SmallSize, LineSpacing = 0.9f, HasOwnLayer = true,
                    }),
                    new Mask("Slide")
                    {
                        Anchor = Anchor.Fill, Radius = 22,
                        Children =
                        {
                            (info = new Plate("Info")
                            {
                                Size = new(width, Height), Look = Style.Track with { Radius = 22 }, HasOwnLayer = true,
                                Children =
                                {
                                    (description = new("Description")
                                    {
                                        Anchor = Anchor.Fill, Margin = 12, Align = Align.Middle, MinFontSize = Style.SmallSize,
                                    }),
                                },
                            }),
                        },
                    },
                },
            },
        };
        // The whole cell serves as the info button, and the component is added to that same
        // button, which is how AddCells gets from the component to the element through Object.
        return cell.Add(new CardPassiveSkillWithDescription
        {
            MechanicImage = picture, LevelAvailableText = level, EnableStatus = enabled, MechanicNameText = name,
            LevelDescriptionText = hint, InfoButton = cell, InfoPanel = info, SkillDescriptionText = description,
        });
    }
}

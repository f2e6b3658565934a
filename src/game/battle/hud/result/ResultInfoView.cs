/*
 * Builds two alternative heads for the end-of-match screen, one with place and kills and one with
 * a team outcome above the player's own result. Both have the same height and start inactive, and
 * each returns a layout that holds just the labels to be filled later. Figure makes the two number
 * plates of the first form.
 */
using Game.Content;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The element trees of the result texts at the head of the end-of-match screen, in both forms.</summary>
public static class ResultInfoView
{
    /// <summary>
    /// Both forms must fit in Height: 176 + 150 leaves 14 units between headline and figures, and
    /// 206 + 124 leaves 10 in the death match form.
    /// </summary>
    const float Height = 340, FiguresHeight = 150;

    public static ResultInfoLayout Build()
    {
        // No font size is set, since ResultInfoLayout.Render picks one along with the colour,
        // depending on whether the place is 1.
        var title = new Heading("Headline")
        {
            Anchor = Anchor.TopEdge, Height = 176, Align = Align.Middle, MinFontSize = Style.TitleSize, LineSpacing = 0.92f,
        };
        var (placePlate, place) = Figure("Place", GetString("Place").ToUpper() + ":", Pictures.Sign("podium-winner", Style.Gold));
        var (killsPlate, kills) = Figure("Kills", GetString("KILLS") + ":", Pictures.Kill);
        var figures = new Row("Figures")
        {
            Anchor = Anchor.BottomEdge, Height = FiguresHeight, Gap = 28, ShareLength = true, StretchAcross = true,
            Children = { placePlate, killsPlate },
        };
        var view = new Element("Result") { Anchor = Anchor.TopEdge, Height = Height, Active = false, Children = { title, figures } };
        return view.Add(new ResultInfoLayout { ResultNotifyText = title, KillsCountText = kills, PlaceCountText = place });
    }

    public static DeathMatchInfoLayout BuildForDeathMatch()
    {
        var info = new Heading("Outcome")
        {
            Anchor = Anchor.TopEdge, Height = 206, Align = Align.Middle, FontSize = 84, MinFontSize = Style.TitleSize, LineSpacing = 0.92f,
        };
        // The left offset of 130 clears the icon, which ends at 26 + 84 = 110.
        var result = new Heading("Own result") { Anchor = Anchor.Fill, OffsetMin = new(130, 0), FontSize = 42, MinFontSize = 30 };
        var own = new Panel("Own")
        {
            Anchor = Anchor.Bottom, Size = new(620, 124),
            Children = { new IconView("Icon", Pictures.Kill, 84, Color.White) { Anchor = Anchor.Left, X = 26 }, result },
        };
        var view = new Element("Team result") { Anchor = Anchor.TopEdge, Height = Height, Active = false, Children = { info, own } };
        return view.Add(new DeathMatchInfoLayout { InfoText = info, ResultText = result });
    }

    /// <summary>
    /// Returns the number beside its plate because the plate goes into the row while the layout
    /// needs the label to write to. Icon and title are final here. The icon ends at 30 + 108 = 138,
    /// before the texts at 164 and 166.
    /// </summary>
    static (Panel Plate, Label Number) Figure(string name, string title, Sprite icon)
    {
        var number = new Heading($"{name} count")
        {
            Anchor = Anchor.BottomLeft, AnchoredPosition = new(164, 10), Size = new(310, 92), FontSize = 80,
        };
        var plate = new Panel(name)
        {
            Children =
            {
                new IconView("Icon", icon, 108, Color.White) { Anchor = Anchor.Left, X = 30 },
                new BodyText("Title")
                {
                    Anchor = Anchor.TopLeft, AnchoredPosition = new(166, -14), Size = new(310, 40), Color = Style.Dim, Text = title,
                },
                number,
            },
        };
        return (plate, number);
    }
}

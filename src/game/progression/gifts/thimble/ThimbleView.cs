/*
 * Builds the screen of the cup game and the picture on its card. AddTo fills the stage of a
 * DailyGameView from back to front with the booth, the table and a row of cups, then passes the
 * view, the cells and the hint to the BonusThimbleBehaviour that it returns. Cell assembles the
 * parts of one cup as children of a button and wires them to a DailyBonusCellBehaviour, which
 * moves and toggles them from then on. The class itself keeps no state.
 */
using Game.Backend;
using Game.Content;
using Game.Menu;
using Game.Ui;

namespace Game.Progression;

/// <summary>The thimble game: four cups on a green table.</summary>
public static class ThimbleView
{
    /// <summary>
    /// The distance between the middles of two neighbouring cups. A button is 30 narrower than
    /// this, which leaves a gap between the areas that react to a click.
    /// </summary>
    const float CupStep = 330;

    public static BonusThimbleBehaviour AddTo(MenuFrame menu, RewardsBehaviour rewards)
    {
        var view = new DailyGameView("Thimble");
        var hint = DailyGameView.Line("Hint", GetString("Pick a cup"));
        view.Body.Children.Add(hint);
        var booth = new Image("Booth") { Anchor = Anchor.Fill, Sprite = GamePictures.Booth };
        view.Stage.Children.Add(new Plate("Wall")
        {
            Anchor = Anchor.Fill, Look = Style.Track with { Radius = 30 },
            Children = { new Mask("Corners") { Anchor = Anchor.Fill, Radius = 30, Children = { booth } } },
        });
        view.Stage.Children.Add(new Plate("Table")
        {
            Anchor = Anchor.BottomEdge, Height = 170, Look = Style.Of(Color.Rgb(0x2F9457)) with { Radius = 30, Lip = 10 },
        });
        DailyBonusCellBehaviour[] cells = [.. Enumerable.Range(0, BonusThimbleBehaviour.BonusCount).Select(Cell)];
        // The cups are added after the wall and the table, because later children are drawn over
        // earlier ones.
        foreach (var cell in cells) view.Stage.Children.Add(cell.View);
        return view.Add(new BonusThimbleBehaviour
        {
            View = view, NavigationItem = view.AddTo(menu, rewards), CellBehaviours = cells, Hint = hint,
            AnimationBehaviour = view.Add(new DailyBonusAnimationBehaviour()),
        });
    }

    /// <summary>The picture on the game's card.</summary>
    public static Element Icon() => new("Thimble icon")
    {
        Children =
        {
            new Image("Cup") { AnchoredPosition = new(-84, -30), Size = new(126), Sprite = GamePictures.Cup },
            new Image("Cup") { AnchoredPosition = new(84, -30), Size = new(126), Sprite = GamePictures.Cup },
            new IconView("Chest", Pictures.Of(BoxType.Bronze), 136, Color.White) { Y = -72 },
            new Image("Cup") { AnchoredPosition = new(6, 62), Size = new(156), Angle = -14, Sprite = GamePictures.Cup },
        },
    };

    static DailyBonusCellBehaviour Cell(int index)
    {
        // A radius of 42 is half the height of 84, which rounds the ends fully. Shadow and outline
        // share this shape, so the outline lies exactly over the shadow.
        static Plate Mat(string name, PlateLook look) =>
            new(name) { Anchor = Anchor.Bottom, Y = 30, Size = new(270, 84), Look = look with { Radius = 42 } };

        var icon = new IconView("Picture", null, 176, Color.White);
        var count = new Heading("Count")
        {
            AnchoredPosition = new(84, -58), Size = new(110, 64), Align = Align.Middle, FontSize = Style.TitleSize,
        };
        var gift = new Element("Gift") { Y = -102, Children = { icon, count } };
        var glow = new Image("Glow") { Y = -90, Size = new(360), Sprite = Sunburst.White, Color = Style.Gold, Active = false };
        // The cell's behaviour sets Y and Angle of the cup itself, with 0 as the resting place.
        // The offset that puts it on the table therefore belongs to the Stand around it.
        var cup = new Image("Cup") { Size = new(230, 250), Sprite = GamePictures.Cup, HasOwnLayer = true };
        var outline = Mat("Outline", new() { Top = Style.Gold.Fade(0.35f), Bottom = Style.Gold.Fade(0.6f), Edge = Style.Gold });
        // Subtracting half of the last index centres the row on the stage: with four cups the
        // factors are -1.5, -0.5, 0.5 and 1.5, so X is -495, -165, 165 and 495.
        var button = new Button($"Cup {index + 1}")
        {
            X = CupStep * (index - (BonusThimbleBehaviour.BonusCount - 1) / 2f), Size = new(CupStep - 30, DailyGameView.StageHeight),
            Children =
            {
                Mat("Shadow", new() { Top = Style.IconShadow, Bottom = Style.IconShadow }), outline, glow, gift,
                new Element("Stand") { Y = -78, Children = { cup } },
            },
        };
        return button.Add(new DailyBonusCellBehaviour
        {
            CellButton = button, Icon = icon, CountText = count, Outline = outline, ActiveLayout = gift, Cup = cup, Glow = glow,
        });
    }
}

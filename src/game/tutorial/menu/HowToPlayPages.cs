/*
 * Builds the four pages as element trees. Build returns empty pages, and each one's contents are
 * made when it is first shown. The contents methods create captions without text, hand them to the
 * UiTextBehaviour, and combine them in cards with a scene and an input demo. The small helpers at
 * the end place figures, items and signs at fixed offsets, so the positions within one scene
 * depend on each other.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Content;
using Game.Menu;
using Game.Shop;
using Game.Ui;

namespace Game.Tutorial;

/// <summary>The contents of the how-to-play pages: the game's own things, and the keys and buttons that play them.</summary>
static class HowToPlayPages
{
    const float Gap = 22, Padding = 16, CaptionHeight = 92;

    static readonly PlateLook blue = Style.Of(RarityToken.Uncommon), green = Style.Of(RarityToken.Common),
        violet = Style.Of(RarityToken.Rare), strip = Style.Track with { Radius = 18 };

    /// <summary>
    /// GamePagesTutorialBehaviour picks title, dot and analytics event by index, so the order must
    /// stay Controls, Loot, Craft, Shooting.
    /// </summary>
    public static Element[] Build(UiTextBehaviour texts) =>
    [
        Page("Controls", () => Controls(texts)), Page("Loot", () => Loot(texts)), Page("Craft", () => Craft(texts)),
        Page("Shooting", () => Shooting(texts)),
    ];

    /// <summary>
    /// Contents runs only at the first showing, so a page that is not turned to builds no pictures,
    /// and its captions are not handed to the texts before then.
    /// </summary>
    static Element Page(string name, Func<Element> contents)
    {
        var page = new Element(name) { Anchor = Anchor.Fill, Active = false };
        page.WhenFirstShown(() => page.Children.Add(contents()));
        return page;
    }

    static Element Controls(UiTextBehaviour texts)
    {
        Heading move = Caption(), shoot = Caption();
        texts.MoveTutorialText = move;
        texts.ShootTutorialText = shoot;
        var others = new Plate("Other controls")
        {
            Anchor = Anchor.BottomEdge, OffsetMin = new(6, 6), OffsetMax = new(-6, 164), Look = strip,
            Children =
            {
                new AutoFireDemo { X = -240 }, new ClickDemo(GameAction.TakeLoot) { X = 150 },
                Picture(Pictures.Of(Props.Of(DropBoxType.Chest)), 120, 330),
            },
        };
        var hands = new Plate("Hands")
        {
            Anchor = Anchor.LeftEdge, Width = 940, Look = Style.Inset, Children = { new HandsDemo { Y = 80 }, others },
        };
        var cards = Cards(
            Card(blue, move, new MoveDemo(), Picture(FigurePictures.Runner, 270, 0)),
            Card(green, shoot, new AimDemo(), Picture(FigurePictures.Shooter, 270, 0)));
        // The hands plate takes the left 940, so the cards start at 940 + 22 = 962 and share the
        // rest.
        cards.OffsetMin = new(hands.Width + Gap, 0);
        return new("Contents") { Anchor = Anchor.Fill, Children = { hands, cards } };
    }

    static Row Loot(UiTextBehaviour texts)
    {
        var caption = texts.LootTutorialText = Caption();
        // The finds lie between the runner at -570 and the chest at 500. The rays share the
        // chest's x and come before it in the list; 400 wide against 300, they reach 50 beyond it
        // on each side.
        return Cards(Card(green, caption, new ClickDemo(GameAction.TakeLoot),
            Picture(FigurePictures.Runner, 340, -570),
            Thing(ItemDef.Resource1DefId, 140, -290, 84), Thing(ItemDef.Resource2DefId, 140, -270, -90),
            Thing(ItemDef.AmmoDefId, 160, -100, 70), Thing(ItemDef.MedKitDefId, 150, -70, -100),
            Picture(Pictures.Large(WeaponTypes.Shotgun), 220, 130, 66), Thing(ItemDef.ArmorDefId, 150, 170, -100),
            Rays(500), Picture(Pictures.Large(Props.Of(DropBoxType.Chest)), 300, 500)));
    }

    static Row Craft(UiTextBehaviour texts)
    {
        var caption = texts.CraftTutorialText = Caption();
        var blueprint = new Plate("Blueprint")
        {
            X = -540, Size = new(230, 290), Look = Style.Plain, Angle = 4,
            Children = { LootCardView.BlueprintGrid(), Picture(Pictures.Of(WeaponTypes.Assault), 190, 0) },
        };
        // Reads as a sum from left to right: the blueprint at -540 plus the resources at -180 and
        // 110 equals the rifle at 520, with the signs in the gaps.
        return Cards(Card(blue, caption, new ClickDemo(GameAction.Crafting),
            blueprint, Sign("+", -335), Thing(ItemDef.Resource1DefId, 190, -180), Sign("+", -35), Thing(ItemDef.Resource2DefId, 190, 110),
            Sign("=", 270), Rays(520), Picture(Pictures.Large(WeaponTypes.Assault), 330, 520)));
    }

    static Row Shooting(UiTextBehaviour texts)
    {
        Heading aimed = Caption(), single = Caption(), automatic = Caption();
        texts.ShootControlTutorialText1 = aimed;
        texts.ShootControlTutorialText2 = single;
        texts.ShootControlTutorialText3 = automatic;
        var click = new Element("Click")
        {
            Height = ControlDemo.DemoHeight,
            Children = { new MousePicture(132) { X = -60, IsRightLit = true, LitColor = Style.Aim }, Sign("×1", 66) },
        };
        // The single bullet at 34 is also the middle one of the automatic burst, whose spacing of
        // 36 leaves 8 between bullets 28 wide.
        return Cards(
            Card(green, aimed, new AimDemo(), Duel(Picture(Pictures.Sign("crosshair", Style.Gold), 96, 146, 50))),
            Card(blue, single, click, Duel(Bullet(34))),
            Card(violet, automatic, new AutoFireDemo(), Duel(Bullet(-2), Bullet(34), Bullet(70))));
    }

    /// <summary>
    /// The cards set no width of their own; the row divides its length among them, so the lone card
    /// of Loot or Craft gets all of it.
    /// </summary>
    static Row Cards(params Element[] cards)
    {
        var row = new Row("Cards") { Anchor = Anchor.Fill, Gap = Gap, ShareLength = true, StretchAcross = true };
        foreach (var card in cards) row.Children.Add(card);
        return row;
    }

    /// <summary>A caption, a little scene below it, and at the foot the input that plays it.</summary>
    static Plate Card(PlateLook look, Label caption, Element input, params Element[] things)
    {
        // The strip's height follows the input: from 6 to input.Height + 16 makes input.Height +
        // 10, so a demo 100 high gets a strip of 110.
        var foot = new Plate("Input")
        {
            Anchor = Anchor.BottomEdge, OffsetMin = new(6, 6), OffsetMax = new(-6, input.Height + Padding), Look = strip,
            Children = { input },
        };
        // Centres the scene between caption and foot: a foot 110 high gives (110 - 92) / 2 = 9
        // upwards, and one lower than the caption's 92 moves it down.
        var scene = new Element("Scene") { Y = (foot.Height - CaptionHeight) / 2 };
        foreach (var thing in things) scene.Children.Add(thing);
        return new("Card") { Look = look, Children = { scene, caption, foot } };
    }

    static Heading Caption() => new("Caption")
    {
        Anchor = Anchor.TopEdge, OffsetMin = new(Padding, -CaptionHeight), OffsetMax = new(-Padding, -10), Align = Align.Middle,
        FontSize = 36, MinFontSize = Style.SmallSize,
    };

    static Element[] Duel(params Element[] shots) =>
        [Picture(FigurePictures.Shooter, 230, -130), Picture(FigurePictures.Zombie, 230, 146), .. shots];

    static Plate Bullet(float x) =>
        new("Bullet") { AnchoredPosition = new(x, -8), Size = new(28, 14), Look = Style.Highlight with { Radius = 7 } };

    static Heading Sign(string text, float x) =>
        new("Sign") { X = x, Size = new(120, 110), Align = Align.Middle, FontSize = 84, Text = text, Wraps = false };

    static Image Rays(float x) => new("Rays") { X = x, Size = new(400), Sprite = Sunburst.White };

    /// <summary>
    /// Find can return null and the exclamation mark checks nothing at run time, so pass only ids
    /// that Props knows.
    /// </summary>
    static IconView Thing(string itemDefId, float side, float x, float y = 0) =>
        Picture(Pictures.Large(Props.Find(itemDefId)!), side, x, y);

    static IconView Picture(Sprite sprite, float side, float x, float y = 0) =>
        new("Picture", sprite, side, Color.White) { AnchoredPosition = new(x, y) };
}

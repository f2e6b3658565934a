/*
 * Builds the card as one element tree and hands back the behaviour through which it is filled.
 * Build makes the backdrop first, then the player's plate and the weapon's plate, and joins them
 * under a root that starts inactive. Elements whose content varies are held in locals, so the same
 * objects go into the tree and into the layout's properties. Names, pictures and bar values stay
 * unset here; the fixed caption is already translated.
 */
using Game.Battle.Render;
using Game.Content;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The element tree of a player's card: the figure in its light, a plate with the name, and one with the weapon.</summary>
public static class PlayerInfoResultView
{
    public const float Width = 640, Height = 968;

    /// <summary>
    /// WeaponHeight also sizes the square picture and places the text: 156 - 28 gives a side of
    /// 128, which starts at 14 and ends at 142, while the text lines start at 156 + 8 = 164.
    /// </summary>
    const float WeaponHeight = 156, Padding = 22;
    const int SkillSlots = 3;

    public static PlayerInfoResultLayout Build()
    {
        var rays = new Image("Rays") { Size = new(1040), Sprite = Sunburst.Of(Color.Rgb(0xFFE9A0)), HasOwnLayer = true };
        var glory = new Element("Glory")
        {
            Y = 150, Active = false,
            Children =
            {
                rays,
                new Image("Wreath") { Y = -20, Size = new(720), Sprite = LaurelWreath.Sprite },
                new IconView("Crown", Pictures.Sign("crown", Style.Gold), 130, Color.White) { Y = 312 },
            },
        };
        var figure = new CameraView("Figure") { Anchor = Anchor.Top, Y = 40, Size = new(Width, 760) };
        var killer = new IconView("Killer picture", null, 560, Color.White) { Anchor = Anchor.Top, Y = -76, Active = false };
        // Ignoring the layout keeps the caption out of the column's stacking, so it sits by its
        // own anchor and rises 24 units above the plate's top edge instead of taking a third line.
        var caption = new Plate("Killer")
        {
            Anchor = Anchor.Top, Y = 24, Size = new(360, 40), Look = Style.Danger with { Lip = 0 }, IgnoresLayout = true,
            Children = { HudStyle.Line("Caption", Anchor.Center, 0, new(330, 40), 24, GetString("Eliminated by").ToUpper()) },
        };

        var name = new PlayerNameText("Name", widest: 370) { Font = Style.TitleFont, FontSize = 40, Outline = Style.Ink };
        IconView flag = Icon("Flag", 52), ability = Icon("Ability", 60);
        var boost = new IconView("Boost", RewardIcons.Booster, 48, Color.White);
        Bar health = new("Health") { Size = new(280, 20) }, armor = new("Armor") { Size = new(280, 20), Color = PlayerBarsView.ArmorColor };
        // The height comes from the header and the bars. The ground ignores the layout and fills
        // the result, so it must stay the first child to lie behind the rows.
        var player = new Column("Player")
        {
            Width = Width, FitHeight = true, Padding = Padding, Gap = 4,
            Children =
            {
                new Panel("Ground") { Anchor = Anchor.Fill, IgnoresLayout = true },
                new Row("Header") { Height = 56, FitWidth = true, Gap = 14, Children = { flag, name, boost, ability } },
                new Row("Bars") { FitWidth = true, FitHeight = true, Gap = 24, Children = { health, armor } },
                caption,
            },
        };

        var rarity = new Image("Rarity") { Anchor = Anchor.Left, X = 14, Size = new(WeaponHeight - 28) };
        // Same place and size as the rarity image, and added after it, so the rarity shows as a
        // backdrop.
        var picture = new IconView("Picture", null, WeaponHeight - 28, Color.White) { Anchor = Anchor.Left, X = 14 };
        var weaponName = WeaponLine("Weapon name", 40, 456, Style.Text);
        weaponName.Font = Style.TitleFont;
        weaponName.FontSize = Style.HeadingSize;
        weaponName.Outline = Style.Ink;
        // The level is narrower because the skills share its corner: three icons of 50 and two
        // gaps of 6 take 162, and with the inset of 18 they begin at 640 - 180 = 460. The level
        // ends at 164 + 270 = 434.
        BodyText type = WeaponLine("Weapon type", -2, 456, Style.Dim), level = WeaponLine("Weapon level", -42, 270, Style.Gold);
        var skills = new Row("Skills")
        {
            Anchor = Anchor.BottomRight, AnchoredPosition = new(-18, 12), Gap = 6, FitWidth = true, FitHeight = true,
        };
        // ToArray makes the icons once. A lazy query would create new ones on each pass, and the
        // layout would then hold icons that are not in the tree.
        var skillIcons = Enumerable.Range(0, SkillSlots).Select(_ => Icon("Skill", 50)).ToArray();
        foreach (var icon in skillIcons) skills.Children.Add(icon);
        var weapon = new Panel("Weapon")
        {
            Size = new(Width, WeaponHeight), Children = { rarity, picture, weaponName, type, level, skills },
        };

        // The figure reaches 760 - 40 = 720 units down, so plates that start at 676 cover its
        // lowest 44. They come last among the card's children to be drawn over it.
        var plates = new Column("Plates")
        {
            Anchor = Anchor.Top, Y = -676, Gap = 22, FitWidth = true, FitHeight = true, Children = { player, weapon },
        };
        var view = new Element("Player card")
        {
            Size = new(Width, Height), Active = false, BlocksTouches = false, Children = { glory, figure, killer, plates },
        };
        return view.Add(new PlayerInfoResultLayout
        {
            PlayerPreview = figure.Add(new PlayerPreview()), KillerCaption = caption, KillerPicture = killer, Glory = glory, Rays = rays,
            PlayerNameText = name, PlayerFlagImage = flag,
            SuperAbilityImage = ability, HealthSlider = health, ArmorSlider = armor, BoostObject = boost, WeaponRoot = weapon,
            WeaponMechanicsRoot = skills, WeaponNameText = weaponName, WeaponLevelText = level, WeaponTypeText = type,
            WeaponImage = picture, WeaponRarityImage = rarity, WeaponSkillMechanicImages = skillIcons,
        });
    }

    static IconView Icon(string name, float side) => new(name, null, side, Color.White);

    static BodyText WeaponLine(string name, float y, float width, Color color) => new(name)
    {
        Anchor = Anchor.Left, AnchoredPosition = new(WeaponHeight + 8, y), Size = new(width, 44), Color = color, Wraps = false,
        MinFontSize = Style.SmallSize,
    };
}

/*
 * Lays out the mode selection and hands its parts to SelectModeBehaviour. The cards are built
 * first, each with its own colour and art, then placed in a row where tall cards alternate with
 * stacked pairs of short ones. The links and the close button are created inside the screen's
 * initializer. The behaviour comes last, since it needs the finished controls and the navigation
 * item that the menu returns for this screen; texts and prices are filled in by it.
 */
using System.Numerics;
using Game.Backend;
using Game.Content;
using Game.Shop;
using Game.Ui;

namespace Game.Menu;

/// <summary>The mode selection: a card for each mode, and links to the screens that prepare for a match.</summary>
public static class SelectModeView
{
    /// <summary>
    /// Two short cards and the gap between them equal one tall card: (780 - 28) / 2 = 376, and 376
    /// + 28 + 376 = 780.
    /// </summary>
    const float Gap = 28, Tall = 780, Half = (Tall - Gap) / 2;

    public static SelectModeBehaviour Build(MenuFrame menu)
    {
        var solo = MatchButtonView.Build("Solo", Color.Rgb(0x55C46A), new(540, Tall),
            Art(Bust(0), 430, new(0, -36)), Art(Pictures.Sign("crown", Style.Gold), 190, new(-6, 182), angle: 6),
            Art(Gun(WeaponTypes.Assault), 350, new(-6, -156), angle: 26, isMirrored: true));
        // At 376 high the card falls below the limit in MatchButtonView and gets the short layout
        // with smaller texts.
        var duo = MatchButtonView.Build("Duo", Color.Rgb(0x4AA3F0), new(400, Half),
            Art(Bust(1), 206, new(-72, 8), isMirrored: true), Art(Bust(4), 206, new(72, 8)));
        var teams = MatchButtonView.Build("DeathMatch", Color.Rgb(0xF0604A), new(400, Half),
            Art(Bust(2), 196, new(-112, -30), isMirrored: true), Art(Bust(5), 196, new(112, -30)), Art(Bust(3), 240, new(0, -12)));
        // Built with rules and a badge, because SelectModeBehaviour gives this card a bottom
        // description and may activate its promotion.
        var arena = MatchButtonView.BuildPromoted("Arena", Color.Rgb(0xF2A632), new(440, Tall),
            Art(Pictures.Sign("laurels", Style.Icon), 280, new(0, -30)), Art(Pictures.Of(Currency.Hard, 5), 190, new(0, -22)));
        var duel = MatchButtonView.Build("Duel", Color.Rgb(0xB06BF2), new(384, Half),
            Art(Gun(WeaponTypes.Pistol), 165, new(-62, -8)), Art(Gun(WeaponTypes.Pistol), 165, new(62, -8), isMirrored: true));
        var squads = MatchButtonView.Build("Squads", Color.Rgb(0x66739A), new(384, Half),
            Art(Pictures.Sign("padlock", Style.Dim), 160, default));

        // Declared ahead and assigned within the nested initializer, so that the behaviour below
        // can refer to controls buried in the tree.
        IconButton close;
        PlateButton skins, arsenal, skills;
        var view = new MenuScreen("SelectMode")
        {
            Title = { Text = GetString("Select game mode").ToUpper() },
            Children =
            {
                (close = new("return-arrow") { Name = "Close", Anchor = Anchor.TopLeft, AnchoredPosition = new(Style.ScreenMargin, -24) }),
                new Row("Modes")
                {
                    Y = -18, Gap = Gap, FitWidth = true, FitHeight = true,
                    Children = { solo.Object, Pair(duo, teams), arena.Object, Pair(duel, squads) },
                },
                new Row("Links")
                {
                    Anchor = Anchor.Bottom, Y = 28, Gap = Gap, FitWidth = true, FitHeight = true,
                    Children =
                    {
                        (skins = Link("hooded-figure", GetString("Customization"))),
                        (arsenal = Link("ammo-box", GetString("Arsenal"))),
                        (skills = Link("lightning-helix", GetString("Skills"))),
                    },
                },
            },
        };
        close.Add(new KeyClick(GameAction.Back));
        // The screen is registered with the menu while the behaviour is being initialized, so the
        // behaviour already has its navigation item when it is added to the view.
        return view.Add(new SelectModeBehaviour
        {
            NavigationItem = menu.AddScreen(view, new UiNavogationItemBehaviour { Parent = menu.Navigation, HideBackButton = true }),
            CloseButton = close, SkinButton = skins, ArsenalButton = arsenal, SkillButton = skills,
            SoloButton = solo, DuoButton = duo, DeathMatchButton = teams, ArenaButton = arena, DuelButton = duel, SquadsButton = squads,
        });
    }

    /// <summary>
    /// Stacks two cards with the same gap that separates the columns, which keeps the pair level
    /// with the tall cards beside it.
    /// </summary>
    static Column Pair(MatchButtonBehaviour upper, MatchButtonBehaviour lower) =>
        new("Pair") { Gap = Gap, FitWidth = true, FitHeight = true, Children = { upper.Object, lower.Object } };

    /// <summary>
    /// The icon's name also serves as the element's name.
    /// </summary>
    static PlateButton Link(string icon, string text) => new(icon) { Icon = icon, Text = text.ToUpper(), Size = new(420, 84) };

    /// <summary>
    /// Left at its defaults, a piece stands upright and unmirrored; the position is an offset
    /// within the card's picture, which is itself shifted.
    /// </summary>
    static IconView Art(Sprite? sprite, float side, Vector2 position, float angle = 0, bool isMirrored = false) =>
        new("Art", sprite, side, Color.White) { AnchoredPosition = position, Angle = angle, IsMirrored = isMirrored };

    static Sprite Gun(WeaponTypes kind) => Pictures.Large(kind);

    /// <summary>
    /// Takes the head and the body at the same index, so both lists must reach it. The cards use 0
    /// to 5, which needs six entries in each.
    /// </summary>
    static Sprite Bust(int index) => SkinPictures.Bust(Outfits.Of(OutfitSlot.Head)[index], Outfits.Of(OutfitSlot.Body)[index]);
}

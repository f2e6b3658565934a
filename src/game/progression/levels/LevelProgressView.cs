/*
 * Builds the level track screen and registers it with the menu. AddTo creates the scroll view, the
 * three info panels and the overlays, then joins them through a LevelStrip and a
 * LevelProgressBehaviour. Cell and Rank are handed to the strip as templates, so they run when it
 * calls them, and each call returns a new, still empty element. The strip and the behaviours fill
 * in levels, pictures and states later; this class only fixes the layout and the wiring.
 */
using Game.Backend;
using Game.Content;
using Game.Menu;
using Game.Ui;

namespace Game.Progression;

/// <summary>The level track: ranks above, rewards in the middle and markers below, passing under an info panel on the right.</summary>
public static class LevelProgressView
{
    /// <summary>
    /// Cells follow each other at a step of CellWidth + CellSpacing = 270, which the markers below
    /// have to share.
    /// </summary>
    const float CellWidth = 220, CellSpacing = 50, Radius = 26, Rim = 6;
    const int WeaponSlots = 4;

    public static void AddTo(MenuFrame menu)
    {
        // The scroll view is inset by Rim at both sides, so the strip is cut off before it covers
        // the edge of the track.
        var scroll = new ScrollView("Levels")
        {
            Anchor = Anchor.Fill, OffsetMin = new(Rim, 0), OffsetMax = new(-Rim, 0), IsVertical = false, IsHorizontal = true,
        };
        var (reward, ability, weapon) = (LevelInfoView.Reward(), LevelInfoView.Ability(), LevelInfoView.Weapon(menu.World));
        var (flash, failed) = (new RewardFlash(), new LoadFailedNotice());
        // The order of the children is the order of drawing: the strip passes under the info
        // panels, and the flash and the failure notice lie over everything else.
        var track = new Plate("Track")
        {
            Size = new(MenuScreen.BodyWidth, LevelInfoView.Height), Look = Style.Inset with { Radius = Style.Panel.Radius },
            Children = { scroll, reward.View, ability.View, weapon.View, flash, failed },
        };
        var screen = new MenuScreen("LevelProgress") { Body = { Children = { track } } };
        // InfoWidth is the width of an info panel plus one gap, 550, and tells the strip how much
        // of its right side is covered.
        var strip = scroll.Add(new LevelStrip
        {
            Scroll = scroll, CellTemplate = Cell, RankTemplate = Rank,
            CellWidth = CellWidth, CellSpacing = CellSpacing, InfoWidth = LevelInfoView.Width + CellSpacing,
        });
        menu.Texts.LevelProgressTitleText = screen.Title;
        menu.PreparePictures(PicturesShown());
        menu.Navigation.LevelProgress = screen.Add(new LevelProgressBehaviour
        {
            NavigationItem = menu.AddScreen(screen, NavigationItems.LevelProgress), Strip = strip, Flash = flash,
            RewardInfo = reward, AbilityInfo = ability, WeaponInfo = weapon, FailedNotice = failed,
        });
    }

    /// <summary>
    /// Lists the pictures that the track can need whatever the player's level, for the menu to
    /// prepare beforehand. Rank icons are numbered from 1, while LevelProgressRoot counts ranks
    /// from 0.
    /// </summary>
    static IEnumerable<Sprite?> PicturesShown() =>
    [
        .. Enum.GetValues<RewardType>().Select(type => MenuItemStorageBehaviour.GetRewardIcon(type, null)),
        .. Enumerable.Range(1, Ranks.Count).Select(MenuItemStorageBehaviour.GetRankIcon),
        .. Enum.GetValues<BoxType>().Select(type => MenuItemStorageBehaviour.GetBoxIcon(type, isBig: true)),
    ];

    /// <summary>
    /// Builds one level's column for the strip. Counted down from the top of a track 910 high, the
    /// ability badge takes 294 to 376, the reward button 400 to 730 and the marker 760 to 888. The
    /// space above belongs to the rank panels, which end at 268.
    /// </summary>
    static LevelRewardBehaviour Cell()
    {
        static Plate State(string name, PlateLook look) => new(name) { Anchor = Anchor.Fill, Look = look with { Radius = Radius } };

        // The state panels have the size of the button's face and lie on top of each other.
        // LevelRewardBehaviour receives them as separate parts, so it can switch between them.
        Plate locked = State("NotComplete", Style.Plain), ready = State("Complete", Style.Advised);
        locked.Children.Add(new IconView("padlock", 44, Style.Icon) { Anchor = Anchor.Bottom, Y = 20 });
        ready.Children.Add(new Image("Rays") { Y = 46, Size = new(CellWidth), Sprite = Sunburst.White });
        ready.Children.Add(new GetTag { Anchor = Anchor.Bottom, Y = 20 });
        var received = State("Received", Style.Veil with { Top = Style.Shade.Fade(0.4f), Bottom = Style.Shade.Fade(0.6f) });
        received.Children.Add(new Heading("Caption")
        {
            Anchor = Anchor.BottomEdge, OffsetMin = new(8, 14), OffsetMax = new(-8, 66), Align = Align.Middle, Wraps = false,
            Text = GetString("Received").ToUpper(), Color = Style.Green, FontSize = Style.ButtonSize, MinFontSize = Style.SmallSize,
        });
        // The check mark is active from the start, since the Received panel around it determines
        // whether it is seen.
        received.Children.Add(new CheckMark(side: 52) { Active = true });

        // The picture is null here because a template has no reward yet.
        var icon = new IconView("Picture", null, 190, Color.White) { Y = 50 };
        var count = new RewardCountView(38) { Anchor = Anchor.Center, Y = -68 };
        // The negative margin lets the frame stand out 9 beyond the button on each side. The
        // radius grows by the same 9, to 35, which keeps the curves of both corners parallel.
        var selection = new SelectionFrame(Radius + 9) { Margin = -9 };
        var button = new PlateButton("Reward", Style.Quiet with { Radius = Radius })
        {
            // The locked and ready panels come before the picture and the count and so form their
            // background. The received panel comes after them and veils them, and the selection
            // frame stays on top.
            Anchor = Anchor.TopLeft, Y = -400, Size = new(CellWidth, 330),
            Face = { Children = { locked, ready, icon, count, received, selection } },
        };
        var point = LevelPointView.Build(CellWidth + CellSpacing, Pictures.Experience);
        point.View.Anchor = Anchor.BottomLeft;
        // A marker is one step of 270 wide with its disc in the middle, at 135. Moving it left by
        // half the spacing, 25, puts the disc at 110, the middle of a cell 220 wide.
        point.View.AnchoredPosition = new(-CellSpacing / 2, 22);
        var badge = AbilityBadge();
        // It is as wide as its marker's bar reaches, so that it is drawn for as long as any of it is in sight.
        var cell = new Element("Level")
        {
            Anchor = Anchor.LeftEdge, Width = 1.5f * CellWidth + CellSpacing, HasOwnLayer = true,
            Children = { point.View, button, badge.Object },
        };
        return cell.Add(new LevelRewardBehaviour
        {
            Point = point, Ability = badge, Button = button, RewardIcon = icon, Count = count,
            NotCompletePanel = locked, CompletePanel = ready, ReceivedPanel = received, SelectPanel = selection,
        });
    }

    static ProgressAbilityBehaviour AbilityBadge()
    {
        var icon = new IconView("Picture", null, 72, Color.White) { Anchor = Anchor.Left, X = 4 };
        // The caption starts at 76, where the icon ends: it is 72 wide and begins at 4.
        var caption = new Heading("Title")
        {
            Anchor = Anchor.Fill, OffsetMin = new(76, 0), OffsetMax = new(-10, 0), Align = Align.Middle,
            FontSize = 26, MinFontSize = Style.SmallSize, Text = GetString("New skill").ToUpper(),
        };
        var badge = new PlateButton("Ability", Style.Of(RarityToken.Rare))
        {
            Anchor = Anchor.TopLeft, Y = -294, Size = new(CellWidth, 82), Face = { Children = { icon, caption } },
        };
        return badge.Add(new ProgressAbilityBehaviour { Button = badge, Icon = icon });
    }

    /// <summary>
    /// Builds the panel of one rank, with its badge and title above a row of gun slots.
    /// </summary>
    static RankSliderBehaviour Rank()
    {
        // The number of slots is fixed by WeaponSlots when the panel is built, so a rank's guns
        // have to be spread over these.
        RankWeaponPanelBehaviour[] slots = [.. Enumerable.Range(0, WeaponSlots).Select(_ => WeaponSlot())];
        // The panel is 510 wide. Without the margins of 20 and three gaps of 14, 428 remain, which
        // gives each of the four slots 107, just enough for a picture of 106. Another slot or a
        // wider gap needs a wider panel or smaller pictures.
        var weapons = new Row("Weapons")
        {
            Anchor = Anchor.BottomEdge, OffsetMin = new(20, 22), OffsetMax = new(-20, 138), Gap = 14,
            ShareLength = true, StretchAcross = true,
        };
        foreach (var slot in slots) weapons.Children.Add(slot.Object);
        var icon = new IconView("Badge", null, 104, Color.White) { Anchor = Anchor.TopLeft, AnchoredPosition = new(12, -4) };
        var title = new Heading("Rank")
        {
            Anchor = Anchor.TopEdge, OffsetMin = new(122, -62), OffsetMax = new(-12, -10), Wraps = false,
            FontSize = 38, MinFontSize = Style.SmallSize, Color = Style.Gold,
        };
        var caption = new BodyText("Caption")
        {
            Anchor = Anchor.TopEdge, OffsetMin = new(122, -96), OffsetMax = new(-8, -60), Wraps = false,
            FontSize = Style.SmallSize, Color = Style.Dim, Text = GetString("Equipment available").ToUpper(),
        };
        var panel = new Panel("Rank")
        {
            Anchor = Anchor.TopLeft, Y = -22, Size = new(510, 246), HasOwnLayer = true, Children = { icon, title, caption, weapons },
        };
        return panel.Add(new RankSliderBehaviour { RankText = title, RankIcon = icon, Weapons = slots });
    }

    static RankWeaponPanelBehaviour WeaponSlot()
    {
        var picture = new IconView("Picture", null, 106, Color.White);
        // The button gets no size of its own, because the row shares out its length and stretches
        // the slots across its height.
        var button = new PlateButton("Gun") { Face = { Children = { picture } } };
        return button.Add(new RankWeaponPanelBehaviour { Button = button, Image = picture });
    }
}

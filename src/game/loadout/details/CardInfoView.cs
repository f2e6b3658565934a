/*
 * Lays out the detail screen and wires its parts into CardInfoBehaviour, which fills them later.
 * AddTo builds the gun panel first, then the stats, skills and actions beside it, and last the
 * stand that films the gun for the picture. Parts that the behaviour needs are caught in locals
 * while the tree is being built. Some are shared across blocks: the class label sits in the gun
 * panel but is filled by the stats, and the celebration goes both to the upgrade block and onto
 * the stage.
 */
using Game.Battle.Hud;
using Game.Menu;
using Game.Ui;

namespace Game.Loadout;

/// <summary>The card detail screen: the gun on its stand and its upgrade on the left; its stats, skills and actions on the right.</summary>
public static class CardInfoView
{
    /// <summary>
    /// The side column gets what the gun panel and one gap leave of the body: BodyWidth - 780 - 26.
    /// </summary>
    const float GunWidth = 780, Gap = 26, SideWidth = MenuScreen.BodyWidth - GunWidth - Gap, ActionsHeight = 92;

    public static void AddTo(MenuFrame menu)
    {
        // Declared ahead because they are assigned inside the nested initializers below and are
        // needed again when the behaviour is wired.
        Plate top;
        Heading name, level;
        BodyText className;
        IconView glow;
        CameraView picture;
        Switch autoRotate;
        Bar progress;
        ResourceCost first = new(true, 30), second = new(false, 30);
        // One object is used in three places: the upgrade block receives it, the stage holds its
        // rays and banner, and the screen holds the object itself.
        var celebration = new UpgradeCelebration();
        var upgrade = CardInfoUpgradeView.Build(celebration);
        var gun = new Panel("Gun")
        {
            Anchor = Anchor.LeftEdge, Width = GunWidth,
            Children =
            {
                new Element("Stage")
                {
                    // The top plate ends 20 + 116 = 136 below the panel's edge, so the 140 kept
                    // free here clears it by 4.
                    Anchor = Anchor.Fill, OffsetMin = new(0, 280), OffsetMax = new(0, -140),
                    Children =
                    {
                        (glow = new("Glow", Sunburst.White, 0) { Size = new(620, 620) }),
                        celebration.Rays,
                        (picture = new("Model") { Size = new(GunWidth - 20, 500), TakesTouches = true }),
                        celebration.Banner,
                    },
                },
                (top = new("Top")
                {
                    Anchor = Anchor.Top, Y = -20, Size = new(GunWidth - 40, 116),
                    Children =
                    {
                        (name = new("Name")
                        {
                            Anchor = Anchor.TopLeft, AnchoredPosition = new(26, -10), Size = new(GunWidth - 92, 58),
                            FontSize = Style.TitleSize, MinFontSize = Style.TextSize, Wraps = false,
                        }),
                        (className = new("Class")
                        {
                            Anchor = Anchor.BottomLeft, AnchoredPosition = new(26, 10), Size = new(410, 40), Outline = Style.Ink,
                        }),
                        (level = new("Level")
                        {
                            Anchor = Anchor.BottomRight, AnchoredPosition = new(-26, 10), Size = new(280, 40), Align = Align.End,
                            Color = Style.Gold, MinFontSize = Style.SmallSize, Wraps = false,
                        }),
                    },
                }),
                Line(Anchor.BottomLeft, 30, (autoRotate = new("AutoRotate")), Note(GetString("Autorotation"))),
                Line(Anchor.BottomRight, -30, Note(GetString("Craft cost")), first, second),
                (progress = new("Progress") { Anchor = Anchor.Bottom, Y = 168, Size = new(GunWidth - 68, 44), FontSize = 30 }),
                upgrade.View,
            },
        };

        // Must come after the gun panel, whose initializer creates the class label that is passed
        // in.
        var stats = Stats(className);
        var skills = new Row("Skills") { Anchor = Anchor.BottomRight, Y = ActionsHeight + Gap, Width = SideWidth };
        PlateButton compare = new("Compare"), select = new("Select", Style.Advised) { Text = GetString("Select").ToUpper() },
            remove = new("Remove", Style.Danger) { Text = GetString("Remove").ToUpper() };
        // CardInfoBehaviour shows at most one of Select and Remove, so two buttons at most share
        // this width; for a basic card Compare has it alone.
        var actions = new Row("Actions")
        {
            Anchor = Anchor.BottomRight, Size = new(SideWidth, ActionsHeight), Gap = Gap, ShareLength = true, StretchAcross = true,
            Children = { compare, select, remove },
        };

        var screen = new MenuScreen("CardInfo") { Body = { Children = { gun, stats.Object, skills, actions } } };
        screen.Children.Add(celebration);
        // No title is set here; the label is handed to the menu's texts, which hold it from now
        // on.
        menu.Texts.CollectionTitleText = screen.Title;
        // The stand is tied to the picture, and its camera is given to the rotator below together
        // with that picture as the view.
        var stand = picture.Add(new WeaponStand(menu.World, depth: 400));
        // The box belongs to the same object that the rotator turns, so it turns along with the
        // gun.
        stand.SpawnPoint.Add(new BoxCollider(new(2.4f)));
        // The rotator starts with automatic turning on, which matches the toggle that
        // CardInfoBehaviour switches on in Started.
        screen.Add(new CardInfoBehaviour
        {
            NavigationItem = menu.AddScreen(screen), NameText = name, LevelText = level, TopImage = top, Glow = glow,
            Stand = stand, IsAutoRotate = autoRotate,
            RotateBehaviour = stand.SpawnPoint.Add(new ManikinRotateBehaviour
            {
                IsRotate = true, IsAutoRotate = true, TargetCamera = stand.Camera, TargetView = picture,
            }),
            ResourceOneText = first.Amount, ResourceTwoText = second.Amount, ProgressSlider = progress, UpgradeBehaviour = upgrade,
            WeaponInfoStats = stats, PassiveSkillCards = PassiveSkillView.AddCells(skills),
            SelectButton = select, RemoveButton = remove, CompareButton = compare,
        });
    }

    static Row Line(Anchor anchor, float x, params Element[] parts)
    {
        // Both lines sit at 232, which is 20 above the progress bar's upper edge at 168 + 44 =
        // 212. The sign of x depends on the anchor: positive moves in from the left, negative from
        // the right.
        var row = new Row { Anchor = anchor, AnchoredPosition = new(x, 232), Height = 56, Gap = 12, FitWidth = true };
        foreach (var part in parts) row.Children.Add(part);
        return row;
    }

    static BodyText Note(string text) => new("Note")
    {
        Text = text.ToUpper(), FontSize = Style.SmallSize, Color = Style.Dim, FitWidth = true, FitHeight = true, MaxWidth = 230,
    };

    static WeaponInfoStatsBehaviour Stats(Label className)
    {
        var rows = new Column("Rows") { Anchor = Anchor.Fill, Padding = 24, ShareLength = true, StretchAcross = true };
        // The bars follow the order of WeaponInfoStatsBehaviour.Stats, the list they are made
        // from, and are handed over in that order; a new stat there gets its bar without a change
        // here.
        SupposedProgressBarBehaviour[] bars = [.. WeaponInfoStatsBehaviour.Stats.Select(StatBar)];
        foreach (var bar in bars) rows.Children.Add(bar.Object);
        // The lower edge leaves room for the actions, the skills and a gap above each: 92 + 26 +
        // PassiveSkillView.Height + 26. The left edge starts at 780 + 26 = 806, beside the gun
        // panel.
        var panel = new Panel("Stats")
        {
            Anchor = Anchor.Fill, OffsetMin = new(GunWidth + Gap, ActionsHeight + PassiveSkillView.Height + 2 * Gap), Children = { rows },
        };
        return panel.Add(new WeaponInfoStatsBehaviour { PropertySliders = bars, TextClassName = className });
    }

    static SupposedProgressBarBehaviour StatBar(WeaponStat stat)
    {
        // The caption ends at 8 + 360 = 368, so the bar starts 12 after it and ends at 380 + 390 =
        // 770. The value takes 205 + 8 = 213 from the right, so a row narrower than 983 would make
        // the two overlap.
        var bar = new GainBar { Anchor = Anchor.Left, X = 380, Size = new(390, 26) };
        var value = new Heading("Value")
        {
            Anchor = Anchor.Right, X = -8, Size = new(205, 44), Align = Align.End,
            FontSize = 30, MinFontSize = Style.SmallSize, Wraps = false,
        };
        var caption = new BodyText("Caption")
        {
            Anchor = Anchor.Left, X = 8, Size = new(360, 44), Text = stat.Caption().ToUpper(), MinFontSize = Style.SmallSize, Wraps = false,
        };
        var row = new Element("Stat") { Children = { caption, bar, value } };
        return row.Add(new SupposedProgressBarBehaviour { Bar = bar, PercentText = value });
    }
}

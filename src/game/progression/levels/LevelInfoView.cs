/*
 * Builds the panels that describe a reward, an ability or a weapon beside the level track. Each
 * public method makes a Showcase with Stage, passes it to Frame for the common layout, adds what
 * is special to its panel and returns the behaviour that holds the labels to fill. The panels
 * start inactive and occupy the same place, so whoever shows one has to close the others first, as
 * LevelProgressBehaviour does.
 */
using System.Numerics;
using Game.Backend;
using Game.Content;
using Game.Loadout;
using Game.Ui;

namespace Game.Progression;

/// <summary>The three info panels of the level track. They share a frame, and one of them is shown at a time.</summary>
static class LevelInfoView
{
    public const float Width = 500, Height = 910;

    /// <summary>
    /// The width of the content, 440, which leaves a margin of 30 on either side.
    /// </summary>
    const float Inner = Width - 60;

    public static LeverProgressInfoReward Reward()
    {
        var stage = Stage(Style.Gold);
        var count = new RewardCountView(Style.TitleSize) { Anchor = Anchor.Bottom, Y = 10 };
        stage.Children.Add(count);
        var get = Button("Get", Style.Main, GetString("Get") + "!");
        get.Add(new KeyClick(GameAction.Confirm));
        // The status has the same distance from the bottom as the Get button, so the two overlap
        // if both are active.
        var (panel, name, info, status) = Frame("RewardInfo", stage, statusY: 36);
        panel.Children.Add(get);
        return panel.Add(new LeverProgressInfoReward
        {
            NameText = name, InfoText = info, StatusText = status, RewardIcon = stage.Picture, Count = count, GetButton = get,
        });
    }

    public static LeverProgressInfoAbility Ability()
    {
        var stage = Stage(Style.Of(RarityToken.Rare).Top);
        var button = Button("Info", Style.Plain, GetString("Info"));
        // The button reaches from 36 to 132 above the bottom edge, so the status starts right on
        // top of it.
        var (panel, name, info, status) = Frame("AbilityInfo", stage, statusY: 132);
        panel.Children.Add(button);
        return panel.Add(new LeverProgressInfoAbility
        {
            NameText = name, InfoText = info, StatusText = status, AbilityIcon = stage.Picture, InfoButton = button,
        });
    }

    public static LeverProgressInfoWeapon Weapon(SceneObject world)
    {
        var model = new CameraView("Model") { Size = new(Inner, 310) };
        var stand = model.Add(new WeaponStand(world, depth: 500));
        // The turntable spins, not the gun: it turns about the gun's middle, and goes on after the screen was hidden.
        stand.SpawnPoint.Add(new Spin { Axis = Vector3.UnitY, DegreesPerSecond = 60 });
        var stage = Stage(Color.White);
        // The live model takes the place of the flat picture that the showcase brings along.
        stage.Picture.Active = false;
        stage.Children.Add(model);
        var (panel, name, info, status) = Frame("WeaponInfo", stage, statusY: 36);
        info.FontSize = Style.HeadingSize;
        return panel.Add(new LeverProgressInfoWeapon
        {
            NameText = name, InfoText = info, StatusText = status, Stand = stand, Stage = stage,
        });
    }

    static PlateButton Button(string name, PlateLook look, string text) =>
        new(name, look) { Anchor = Anchor.Bottom, Y = 36, Size = new(Inner, 96), FontSize = 38, Text = text.ToUpper() };

    static Showcase Stage(Color light) => new("Stage", 310) { Anchor = Anchor.Top, Y = -130, Size = new(Inner, 390), LightColor = light };

    /// <summary>
    /// Lays out the common parts and returns the labels for the caller to wire up. Counted down
    /// from the top edge, the name takes 16 to 122, the stage 130 to 520 and the description 530 to
    /// 700. The status is placed from the bottom edge instead, because the panels differ in what
    /// lies there. A change to one height means moving the parts below it.
    /// </summary>
    static (Panel Panel, Label Name, Label Info, Label Status) Frame(string name, Showcase stage, float statusY)
    {
        var title = new Heading("Name")
        {
            Anchor = Anchor.Top, Y = -16, Size = new(Inner, 106), Align = Align.Middle, FontSize = 44, MinFontSize = Style.TextSize,
        };
        var info = new BodyText("Description")
        {
            Anchor = Anchor.Top, Y = -530, Size = new(Inner, 170), Align = Align.Middle, FontSize = 28, MinFontSize = Style.SmallSize,
        };
        var status = new Heading("Status")
        {
            Anchor = Anchor.Bottom, Y = statusY, Size = new(Inner, 90), Align = Align.Middle, FontSize = 30, MinFontSize = Style.SmallSize,
        };
        var panel = new Panel(name)
        {
            Anchor = Anchor.Right, Size = new(Width, Height), HasOwnLayer = true, TakesTouches = true, Active = false,
            Children = { title, stage, info, status },
        };
        return (panel, title, info, status);
    }
}

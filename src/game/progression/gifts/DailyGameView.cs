using Game.Content;
using Game.Menu;
using Game.Shop;
using Game.Ui;

namespace Game.Progression;

/// <summary>The window of a daily game: a stage, and below it whichever of two buttons and the next-day line applies.</summary>
public sealed class DailyGameView : MenuPopup
{
    public const float StageWidth = 1400, StageHeight = 480;

    public DailyGameView(string name) : base(name, new(StageWidth + 88, 840))
    {
        Title.Text = GetString("Daily bonus").ToUpper();
        GetBonusButton.Text = GetString("Get free bonus").ToUpper();
        TryAgainButton.Text = GetString("Get one more").ToUpper();
        TryAgainButton.Picture = Pictures.Currencies[Currency.Ads];
        var description = new BodyText("Description")
        {
            Anchor = Anchor.Top, Y = 14, Size = new(StageWidth, 44), Align = Align.Middle, FontSize = 30, Color = Style.Dim,
            Text = GetString("Check in every day for new rewards").ToUpper(),
        };
        foreach (var part in (Element[])[description, Stage, GetBonusButton, TryAgainButton, NextText]) Body.Children.Add(part);
    }

    public Element Stage { get; } = new("Stage")
    {
        Anchor = Anchor.Top, Y = -54, Size = new(StageWidth, StageHeight), TakesEveryPress = true,
    };

    public PlateButton GetBonusButton { get; } = Button("Get bonus", Style.Main);

    public PlateButton TryAgainButton { get; } = Button("Try again", Style.Advised);

    public Heading NextText { get; } = Line("Next", GetString("Next bonus will be available tomorrow"));

    /// <summary>A line of text in the place of the buttons.</summary>
    public static Heading Line(string name, string text) => new(name)
    {
        Anchor = Anchor.Bottom, Size = new(StageWidth, 104), Align = Align.Middle, FontSize = 40, Color = Style.Gold,
        Text = text.ToUpper(), Active = false,
    };

    /// <summary>
    /// Makes the game an item inside the rewards screen, so that it is still there after a chest has been opened. It covers the header:
    /// a purchase in the middle of a roll would be overwritten by the roll's older reply.
    /// </summary>
    public UiNavogationItemBehaviour AddTo(MenuFrame menu, RewardsBehaviour rewards)
    {
        menu.Header.Children.Add(this);
        return Add(new UiNavogationItemBehaviour { Parent = rewards, HideBackButton = true });
    }

    static PlateButton Button(string name, PlateLook look)
    {
        var button = new PlateButton(name, look) { Anchor = Anchor.Bottom, Size = new(760, 104), FontSize = 42, IconSide = 68 };
        button.Add(new KeyClick(GameAction.Confirm));
        return button;
    }
}

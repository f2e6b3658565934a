using System.Numerics;

namespace Game.Ui;

/// <summary>
/// The frame of a popup of the menu: a window with a title and a close button, on a shade that covers everything below. Escape and a
/// click beside the window press the close button, so they do nothing while it is hidden.
/// </summary>
public class MenuPopup : Element
{
    const float Padding = 44, TitleHeight = 110;

    /// <param name="size">The window's size. The body is 88 narrower and 160 lower.</param>
    public MenuPopup(string name, Vector2 size) : base(name)
    {
        Anchor = Anchor.Fill;
        Active = false;
        Children.Add(new Image("Shade") { Anchor = Anchor.Fill, Color = Style.Shade, HasOwnLayer = true, OnClick = ClickBeside });
        Children.Add(Window = new("Window")
        {
            Size = size, HasOwnLayer = true, TakesTouches = true,
            Children =
            {
                (Title = new("Title")
                {
                    Anchor = Anchor.TopEdge, OffsetMin = new(70, -TitleHeight), OffsetMax = new(-70, -20), Align = Align.Middle,
                    FontSize = Style.TitleSize, MinFontSize = Style.TextSize, Wraps = false,
                }),
                (Body = new("Body") { Anchor = Anchor.Fill, OffsetMin = new(Padding, 40), OffsetMax = new(-Padding, -TitleHeight - 10) }),
                (CloseButton = new("cancel", 70, Style.Danger)
                {
                    Name = "Close", Anchor = Anchor.TopRight with { Pivot = new(0.5f, 0.5f) }, AnchoredPosition = new(-16, -16),
                }),
            },
        });
        CloseButton.Add(new KeyClick(GameAction.Back));
        this.WhenShown(() => PopupView.Appear(this));
    }

    /// <summary>Turn this off where closing is an answer and the popup comes unasked, in the middle of the player's clicks.</summary>
    public bool ClosesBeside { get; init; } = true;

    public Panel Window { get; }

    public Heading Title { get; }

    public Element Body { get; }

    /// <summary>The popup's component listens to it, to give its answer and close.</summary>
    public IconButton CloseButton { get; }

    void ClickBeside()
    {
        if (ClosesBeside && CloseButton is { ActiveInTree: true, IsInteractable: true }) CloseButton.Click();
    }
}

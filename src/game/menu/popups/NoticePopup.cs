using Game.Ui;

namespace Game.Menu;

/// <summary>The layout that the small popups share: a picture beside a text, and a row of buttons below.</summary>
public sealed class NoticePopup : MenuPopup
{
    const float PictureSide = 280;

    readonly Row buttons = new("Buttons") { Anchor = Anchor.Bottom, Gap = 28, FitWidth = true, FitHeight = true };

    public NoticePopup(string name, Sprite picture, float height = 620) : base(name, new(1180, height))
    {
        Body.Children.Add(new IconView("Picture", picture, PictureSide, Color.White)
        {
            Anchor = Anchor.TopLeft, AnchoredPosition = new(20, -20),
        });
        Body.Children.Add(Description = new("Description")
        {
            Anchor = Anchor.TopEdge, OffsetMin = new(PictureSide + 70, -PictureSide - 40), OffsetMax = default,
            FontSize = 32, MinFontSize = Style.SmallSize, LineSpacing = 1.15f,
        });
        Body.Children.Add(buttons);
    }

    public BodyText Description { get; }

    /// <summary>Adds a button to the row. Enter presses the main one.</summary>
    public PlateButton AddButton(string name, bool isMain = false)
    {
        var button = new PlateButton(name, isMain ? Style.Main : Style.Plain) { Size = new(440, 100), FontSize = 36 };
        if (isMain) button.Add(new KeyClick(GameAction.Confirm));
        buttons.Children.Add(button);
        return button;
    }
}

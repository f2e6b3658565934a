using Game.Ui;

namespace Game.Menu;

/// <summary>One dot of a row that shows which page is open.</summary>
public sealed class PageIndicatorBehaviour : ViewBehaviour
{
    public const string ActiveTutorialColor = "#FFBE26FF", UnactiveTutorialColor = "#FFFFFF33";

    static readonly Sprite dot = new(2, 2, (canvas, paint) => canvas.DrawCircle(1, 1, 1, paint));

    /// <summary>Builds a dot that is off. Place its <see cref="ViewBehaviour.View"/>.</summary>
    public static PageIndicatorBehaviour Build(float side = 20)
    {
        var indicator = new Image("Dot") { Sprite = dot, Size = new(side), BlocksTouches = false }.Add(new PageIndicatorBehaviour());
        indicator.SetActive(false);
        return indicator;
    }

    public void SetActive(bool isOn) =>
        ((Image)View).Color = RichPlatform.TryParseColor(isOn ? ActiveTutorialColor : UnactiveTutorialColor);
}

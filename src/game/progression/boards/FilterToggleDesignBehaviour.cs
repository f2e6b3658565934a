using Game.Menu;
using Game.Ui;

namespace Game.Progression;

/// <summary>A tab above a board, and the filter that it stands for.</summary>
public sealed record LeaderBoardToogleBehaviour<TFilter>(TFilter FilterType, TabButton FiterTogle, Element TriangeImage)
{
    public Label TitleText => FiterTogle.Label!;
}

/// <summary>Paints the titles and pointers of a board's tabs. Each tab colours its own plate.</summary>
public sealed class FilterToggleDesignBehaviour<TFilter>(IReadOnlyList<LeaderBoardToogleBehaviour<TFilter>> toggles) : Component
{
    protected override void Started()
    {
        Paint();
        foreach (var toggle in toggles)
            toggle.FiterTogle.Changed.Listen(this, isOn =>
            {
                if (!isOn) return;
                Paint();
                MenuSound.Click();
            });
    }

    void Paint()
    {
        foreach (var toggle in toggles)
        {
            var isOn = toggle.TriangeImage.Active = toggle.FiterTogle.IsOn;
            (toggle.TitleText.Color, toggle.TitleText.Shadow) = isOn ? (Style.Text, Color.Clear) : (Style.Icon, Style.IconShadow);
        }
    }
}

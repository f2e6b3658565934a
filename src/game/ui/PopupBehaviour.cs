using System.Reactive.Subjects;

namespace Game.Ui;

/// <summary>The one dialog of the game: texts, and a row of buttons that it reports by their texts.</summary>
public class PopupBehaviour : Component
{
    Subject<string>? popupResult;

    public string TitleText { get; set; } = "";
    public string BodyText { get; set; } = "";

    /// <summary>Hidden while empty.</summary>
    public string? DescriptionText { get; set; }

    /// <summary>A tap beside it closes it.</summary>
    public bool OutSideTapClose { get; set; }

    public IReadOnlyList<string> Buttons { get; private set; } = [];

    public void InitButtons(params string[] texts) => Buttons = texts;

    /// <summary>Shows it. The stream tells the button that was pressed, and ends when the popup closes.</summary>
    public IObservable<string> Open()
    {
        popupResult = new();
        Object.Active = true;
        return popupResult;
    }

    public void Press(string button)
    {
        popupResult?.OnNext(button);
        Close();
    }

    public void Close()
    {
        if (!Object.Active) return;
        Object.Active = false;
        var result = popupResult;
        popupResult = null;
        result?.OnCompleted();
    }
}

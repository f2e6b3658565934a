using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>One row of the battle tasks. A title that is too long for the row scrolls to its end, again and again.</summary>
public sealed class TaskLayoutBehaviour : ViewBehaviour
{
    /// <summary>Milliseconds for which the title rests at each end.</summary>
    public const int Delay = 1000;

    const float ScrollSpeed = 100;

    Tween? scroll;

    public required Label TitleText { get; init; }
    public required Label ValueText { get; init; }
    public required Element CompleteObject { get; init; }

    public void Initialize(string title, string value, bool isComplete)
    {
        TitleText.Text = title;
        RefreshValue(value);
        CompleteObject.Active = isComplete;
        ValueText.Active = !isComplete;
    }

    void RefreshValue(string value)
    {
        ValueText.Text = value;
        scroll?.Kill();
        TitleText.X = 0;
        var overflow = TitleText.PreferredWidth - TitleText.ParentElement!.Width;
        if (View.ActiveInTree && overflow > 0) MoveText(overflow);
    }

    void MoveText(float overflow) => scroll = new Sequence()
        .Then(() => TitleText.X = 0)
        .Wait(Delay / 1000f)
        .Then(overflow / ScrollSpeed, t => TitleText.X = -overflow * t, Curves.Linear)
        .Wait(Delay / 1000f)
        .Run(TitleText)
        .Loop(-1);
}

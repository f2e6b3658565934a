/*
 * Shows a text for 3.2 seconds, then hides and counts as idle, so that MessageControllerBehaviour
 * can use it again.
 */
using Game.Ui;

namespace Game.Menu;

/// <summary>One reusable toast.</summary>
public sealed class MessageTextBehaviour : ViewBehaviour
{
    static readonly TimeSpan showTime = TimeSpan.FromSeconds(3.2);

    IDisposable? timer;

    public required Label MessageText { get; init; }

    /// <summary>Whether it is showing a message.</summary>
    public bool Active => timer != null;

    public void Show(string text)
    {
        // The running timer has to go first, or it would hide a prolonged toast too early.
        timer?.Dispose();
        MessageText.Text = text;
        View.ToLast();
        View.FadeIn(Style.AppearSeconds);
        timer = Timers.After(showTime, () =>
        {
            View.Active = false;
            timer = null;
        });
    }

    protected override void Destroyed() => timer?.Dispose();
}

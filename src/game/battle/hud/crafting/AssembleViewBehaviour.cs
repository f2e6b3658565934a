/*
 * Runs a local progress estimate for one crafting. Render starts it, Update advances it each
 * frame, and it ends through CloseAssemblePanel, called from outside or by the cancel button.
 * Reaching 100% closes nothing.
 */
using System.Reactive;
using System.Reactive.Subjects;
using Game.Battle.Render;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The progress panel shown while the local player crafts. It stays full until the server ends the crafting.</summary>
public sealed class AssembleViewBehaviour : ViewBehaviour
{
    readonly Subject<Unit> cancelSubject = new();
    float duration, elapsed;
    int shownPercent;

    public required Slider ProgressSlider { get; init; }
    public required Label ProgressText { get; init; }
    public required Image ItemImage { get; init; }
    public required Button CancelButton { get; init; }
    public required Label AssemblingText { get; init; }

    /// <summary>Asked at a tap on the cancel button. While no cancel can be sent, the panel must stay.</summary>
    public Func<bool> CanCancel { get; set; } = static () => true;

    public IObservable<Unit> CancelListener => cancelSubject;

    public bool Assembling { get; private set; }

    public void Render(float seconds, Sprite? sprite)
    {
        // A zero duration changes nothing, which also keeps ShowProgress from dividing by zero.
        if (RichNumber.IsZeroFloat(seconds)) return;
        if (sprite != null) ItemImage.Sprite = sprite;
        duration = seconds;
        elapsed = 0;
        // No real percentage is -1, so the first ShowProgress always writes the text, even for 0%.
        shownPercent = -1;
        Object.Active = Assembling = true;
        ShowProgress();
    }

    public void CloseAssemblePanel() => Object.Active = Assembling = false;

    protected override void Created()
    {
        AssemblingText.Text = GetString("Crafting").ToUpper() + "...";
        CancelButton.Clicked.Listen(this, _ => OnCancel());
    }

    protected override void Update()
    {
        elapsed += Clock.Delta;
        ShowProgress();
    }

    void ShowProgress()
    {
        // With a duration of 4 and 1 second elapsed the value is 0.25, shown as 25%. Past the
        // duration it stays at 1.
        ProgressSlider.Value = Math.Clamp(elapsed / duration, 0, 1);
        var percent = RichNumber.ToInt(ProgressSlider.Value * 100);
        if (percent != shownPercent) ProgressText.Text = IntToStringBuffer.Get(shownPercent = percent) + "%";
    }

    void OnCancel()
    {
        if (!CanCancel()) return;
        // The panel closes before the event goes out, so listeners already find Assembling false.
        CloseAssemblePanel();
        cancelSubject.OnNext(default);
        HiveAudio.Play(Sound.ButtonClick);
    }
}

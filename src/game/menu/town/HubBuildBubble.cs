using System.Reactive;
using System.Reactive.Linq;
using Game.Shell;
using Game.Ui;

namespace Game.Menu;

/// <summary>A clickable bubble above a town building. The component sits on the panel that it shows and hides.</summary>
public abstract class HubBuildBubble : ViewBehaviour
{
    const float AnimationSpeed = 0.9f, Rise = 100, SoundDelay = 0.1f;

    Tween? sequence, hiding;

    public required Button Button { get; init; }

    public IObservable<Unit> ClickListener => Button.Clicked.Select(_ => Unit.Default);

    /// <summary>Whether the bubble is on the screen and not on its way out.</summary>
    public bool IsShown => IsRunning && hiding is not { IsRunning: true };

    public void HidePanel()
    {
        sequence?.Complete();
        if (!IsRunning)
        {
            View.Active = false;
            return;
        }
        var rest = View.Y;
        sequence = hiding = Tween.Run(View, AnimationSpeed, t =>
        {
            View.Y = rest + Rise * t;
            View.Opacity = 1 - t;
        });
        hiding.Then(() =>
        {
            View.Y = rest;
            View.Active = false;
        });
    }

    public void ShowPanel()
    {
        sequence?.Complete();
        View.Active = true;
        View.Opacity = IsRunning ? 0 : 1;
        if (!IsRunning) return;
        var rest = View.Y;
        PlaySound().Forget();
        sequence = Tween.Run(View, AnimationSpeed, t =>
        {
            View.Y = rest + Rise * (1 - t);
            View.Opacity = t;
        });
    }

    /// <summary>Pulses a visible bubble.</summary>
    public void UpdatePanel()
    {
        sequence?.Complete();
        if (!IsRunning) return;
        PlaySound().Forget();
        sequence = Tween.Run(View, 0.8f, t => View.Scale = 1 + 0.5f * t, Curves.Punch(3));
    }

    /// <summary>A screen that opens at once covers the town, and then nobody has seen the bubble.</summary>
    async Task PlaySound()
    {
        await WaitWhileRunning.Seconds(SoundDelay);
        SoundsManagerBehaviour.PlaySoundNotDuplicate(SceneType.Menu, Sound.NewDraft);
    }
}

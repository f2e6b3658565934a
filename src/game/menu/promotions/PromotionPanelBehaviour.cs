using Game.Ui;

namespace Game.Menu;

/// <summary>The elements of a promotion panel.</summary>
public sealed record PromotionPanelParts(PlateButton Button, Label TitleText, TimerBehaviour TimerText, BounceAnimation BouncePanel);

/// <summary>A small panel on the first view that advertises something and leads to it.</summary>
public abstract class PromotionPanelBehaviour : Component
{
    public required PromotionPanelParts Parts { get; init; }

    /// <summary>The screen that a click opens.</summary>
    public UiNavogationItemBehaviour? Item { get; init; }

    protected abstract string Title { get; }

    /// <summary>Pops the panel in below those that are shown, unless it is one of them, and sets its texts.</summary>
    public virtual void Show()
    {
        if (!Object.Active)
        {
            Object.ToLast();
            Parts.BouncePanel.Play();
        }
        Parts.TitleText.Text = Title;
    }

    protected virtual void OnClick() => Item?.Open();

    protected void CountDown(double milliseconds, string atZero) =>
        Parts.TimerText.StartTimer(Clock.UtcNow.AddMilliseconds(milliseconds), Strings.ProccesingTime, atZero);

    protected override void Created() => Parts.Button.Clicked.Listen(this, _ => OnClick());
}

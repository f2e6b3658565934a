using Game.Backend;
using Game.Menu;

namespace Game.Tutorial;

/// <summary>What a promotion page advertises. Analytics report these names.</summary>
public enum OnboardScreenType { ScreenMap, ScreenWeapons, ScreenCustomize, ScreenSubscription }

/// <summary>One promotion page.</summary>
public sealed class OnboardPageBehaviour : PageBehaviour
{
    public required OnboardScreenType Type { get; init; }

    /// <summary>The buttons that lead on from this page.</summary>
    public required IReadOnlyList<Button> Buttons { get; init; }

    public Label? DescriptionText { get; init; }
    public Label? NextPageText { get; init; }

    public void InitText(string? description, string buttonText)
    {
        if (description == null) return;
        DescriptionText?.Text = description;
        NextPageText?.Text = buttonText;
    }

    protected override void Enabled() => AnalyticsWrapper.Event(Analytics.Subscription.ScreenShown, ("source", Type.ToString()));
}

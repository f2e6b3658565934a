/*
 * Reflects the player's HasSpeedBooster on a menu button. SetStatus redraws the label, shine and
 * countdown, and remembers the flag that decides whether a click opens the information or the
 * banner.
 */
using System.Globalization;
using Game.Backend;
using Game.Menu;

namespace Game.Shop;

/// <summary>The first view's button that shows how long the booster lasts, or that it is off.</summary>
public sealed class BoostStatusBehaviour : MetaReflectorBehaviour
{
    bool hasBooster;

    public required Button BoosterButton { get; init; }
    public required TimerBehaviour Timer { get; init; }
    public required Element BackAnimation { get; init; }

    public void SetStatus(bool hasBooster)
    {
        BackAnimation.Active = this.hasBooster = hasBooster;
        // The old countdown is stopped before the new text is set, because SetStatus can run again
        // while one is active.
        Timer.TurnOffTimer();
        Timer.SetText(hasBooster ? GetString("x2") : GetString("off").ToUpper());
        // Compares the finish times as text, which finds the latest only while they share a format
        // that sorts by time. No boosts gives null, which fails to parse below and leaves the
        // plain "x2" or "OFF".
        var finishTime = Player.Boosts?.Select(boost => boost.FinishesAt).Max(StringComparer.Ordinal);
        if (!hasBooster || !DateTimeOffset.TryParse(finishTime, CultureInfo.InvariantCulture, out var end) || end <= Clock.UtcNow) return;
        Timer.StartTimer(end.UtcDateTime, left => Strings.GetFormatTimeSpan(TimeSpan.FromMilliseconds(left)))
            .Listen(_ => SetStatus(Player.HasSpeedBooster));
    }

    protected override void Created()
    {
        Init(p => p.HasSpeedBooster, p => p.HasSpeedBooster, SetStatus);
        BoosterButton.Clicked.Listen(this, _ =>
        {
            if (hasBooster) SubscriptionBehaviour.Instance?.OpenBoosterInformation();
            else SubscriptionBehaviour.Instance?.OpenBoosterBanner("main_menu");
        });
    }
}

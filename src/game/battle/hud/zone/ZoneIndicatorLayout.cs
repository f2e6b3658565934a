using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The zone's countdown, between the arrows towards the safe zone and the nearest air drop.</summary>
public sealed class ZoneIndicatorLayout : ViewBehaviour
{
    int? cachedTime;

    /// <summary>Hidden until the first time is set.</summary>
    public required Plate Countdown { get; init; }

    public required Label TimerText { get; init; }
    public required Element ZoneArrowRoot { get; init; }
    public required DirectionArrow ZoneArrow { get; init; }
    public required Element AirDropArrowRoot { get; init; }
    public required DirectionArrow AirDropArrow { get; init; }
    public required PlateLook WaitingLook { get; init; }
    public required PlateLook ShrinkingLook { get; init; }

    /// <param name="timerTime">Milliseconds until the next zone event.</param>
    /// <param name="isReadyShrink">True while the zone shrinks: the countdown then pulses once a second.</param>
    public void SetTimerTime(long timerTime, bool isReadyShrink)
    {
        var time = TimeSpan.FromMilliseconds(timerTime);
        if (time.Seconds == cachedTime) return;
        cachedTime = time.Seconds;
        Countdown.Active = true;
        Countdown.Look = isReadyShrink ? ShrinkingLook : WaitingLook;
        TimerText.Text = time.ToSec();
        if (isReadyShrink) Style.Pop(Countdown, 0.12f);
    }

    public void UpdateIndicatorDirection(bool isRender, float angle)
    {
        ZoneArrowRoot.Active = isRender;
        ZoneArrow.Point(isRender, angle);
    }

    public void UpdateAirDropArrowDirection(bool isRender, float angle)
    {
        AirDropArrowRoot.Active = isRender;
        AirDropArrow.Point(isRender, angle);
    }
}

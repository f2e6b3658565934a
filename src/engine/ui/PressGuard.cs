using System.Numerics;

namespace GameEngine;

/// <summary>
/// Refuses presses that were aimed at something else. A hand needs time to see what has changed, and it double-clicks out of habit. So
/// a press counts only on what has been there for a moment, and the second half of a double click only on what took the first half.
/// </summary>
/// <remarks>
/// Exempt are elements with <see cref="Element.TakesEveryPress"/>, what is dragged, such as sliders, and the Escape key.
/// </remarks>
public static class PressGuard
{
    /// <summary>For so long an element must have been shown, interactable and uncovered, with the same action.</summary>
    const double SettleSeconds = 0.3;

    /// <summary>Within this time, a press at the same place repeats the last one that counted.</summary>
    const double RepeatSeconds = 0.5;

    /// <summary>Presses that follow each other faster than this are one burst, however many they are.</summary>
    const double BurstSeconds = 0.3;

    /// <summary>In canvas units: how far the hand moves within a double click.</summary>
    const float SamePlace = 24;

    /// <summary>A late frame counts as no longer than this, because nobody saw more of it.</summary>
    const double LongestFrame = 0.05;

    static Press counted, latest;
    static double lastFrame;

    readonly record struct Press(Element? Target, Vector2 Position, bool IsKey, double Time, bool IsSpent = false)
    {
        public static readonly Press None = new(null, default, false, double.NegativeInfinity);

        public bool IsRepeatedAt(Vector2 position, bool isKey, double withinSeconds) => IsKey == isKey
            && Clock.RealSeconds - Time < withinSeconds
            && (isKey || Vector2.Distance(Position, position) <= SamePlace * Interface.PixelsPerUnit);
    }

    /// <summary>Seconds of drawn frames, by which elements remember since when they are usable.</summary>
    internal static double DrawnSeconds { get; private set; }

    /// <summary>
    /// To be called when the last press has cost something or changed something for good. Its repetition is then refused, even on the
    /// same element.
    /// </summary>
    public static void Spend() => counted = counted with { IsSpent = true };

    internal static void CountFrame()
    {
        var now = Clock.RealSeconds;
        DrawnSeconds += Math.Min(now - lastFrame, LongestFrame);
        lastFrame = now;
        if (now - latest.Time > RepeatSeconds) counted = latest = Press.None; // their elements may belong to a scene that is gone
    }

    /// <summary>Judges a press that begins now on this element, or with null on the scene behind the interface.</summary>
    internal static bool Take(Touch touch, Element? target)
    {
        var isMeant = Accepts(target, touch.Position, touch.Key);
        latest = new(target, touch.Position, touch.Key != null, Clock.RealSeconds);
        if (isMeant) counted = latest;
        return isMeant;
    }

    /// <summary>Whether a press would count now.</summary>
    internal static bool Accepts(Element? target, Vector2 position, KeyFinger? key = null)
    {
        if (key is { IsAlwaysMeant: true } || target is { TakesEveryPress: true } or { KeepsDrags: true }) return true;
        var isBurst = latest.IsRepeatedAt(position, key != null, BurstSeconds);
        var isRepeat = isBurst || counted.IsRepeatedAt(position, key != null, RepeatSeconds);
        if (isRepeat && (counted.Target != target || counted.IsSpent)) return false;
        var since = DrawnSeconds - SettleSeconds;
        return (target == null || target.UsableSince <= since) && !Interface.WasCovered(target, position, since);
    }

    internal static void Reset()
    {
        (DrawnSeconds, lastFrame) = (0, Clock.RealSeconds);
        counted = latest = Press.None;
    }
}

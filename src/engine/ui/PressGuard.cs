using System.Numerics;

namespace GameEngine;

/// <summary>
/// Rejects presses that were meant for something else. People need time to notice a change, and many double-click out of habit.
/// Therefore a press counts only on an element that has been there for a moment, and a repeated press only on the same element.
/// </summary>
/// <remarks>
/// Exempt are elements with <see cref="Element.TakesEveryPress"/>, elements that are dragged, such as sliders, and the Escape key.
/// </remarks>
public static class PressGuard
{
    /// <summary>How long an element must have been visible, interactable and uncovered with the same action.</summary>
    const double SettleSeconds = 0.3;

    /// <summary>A press at the same place within this time repeats the last one that counted.</summary>
    const double RepeatSeconds = 0.5;

    /// <summary>
    /// The same on another element that <see cref="Element.TakesPayment"/>, while the player clicks fast, and after cards or slides:
    /// people go on clicking for a while when the last one has gone. A rejected press does not prolong it, so clicks are never lost for
    /// longer than this.
    /// </summary>
    const double LongRepeatSeconds = 1;

    /// <summary>Presses at the same place that follow each other within this time are fast ones, whether they counted or not.</summary>
    const double FastSeconds = 0.4;

    /// <summary>Keys that follow each other faster than this still belong to the text whose field has gone.</summary>
    const double TypingSeconds = 1;

    /// <summary>The distance that the mouse may move within a double click, in canvas units.</summary>
    const float SamePlace = 24;

    /// <summary>Longer frames count as this long, because the player has seen only one picture of the change.</summary>
    const double LongestFrame = 0.05;

    static Press counted, latest;
    static double lastFrame, lastKey;
    static bool isTyping;

    readonly record struct Press(Element? Target, Vector2 Position, bool IsKey, double Time, bool IsSeries = false, bool IsSpent = false)
    {
        public static readonly Press None = new(null, default, false, double.NegativeInfinity);

        public bool IsRepeatedAt(Vector2 position, bool isKey, double withinSeconds) => IsKey == isKey
            && Clock.RealSeconds - Time < withinSeconds
            && (isKey || Vector2.Distance(Position, position) <= SamePlace * Interface.PixelsPerUnit);
    }

    /// <summary>The time of drawn frames in seconds, by which elements record since when they are usable.</summary>
    internal static double DrawnSeconds { get; private set; }

    /// <summary>
    /// Must be called when the last press had a cost or a permanent effect. Its repetition is then rejected even on the
    /// same element.
    /// </summary>
    public static void Spend() => counted = counted with { IsSpent = true };

    /// <summary>The text field that took the keys has gone. What is still being typed must not answer what came in its place.</summary>
    internal static void InterruptTyping() => isTyping = true;

    internal static void CountFrame()
    {
        var now = Clock.RealSeconds;
        DrawnSeconds += Math.Min(now - lastFrame, LongestFrame);
        lastFrame = now;
        isTyping &= now - lastKey < TypingSeconds;
        if (Keyboard.AnyBegan) lastKey = now;
        if (now - latest.Time > LongRepeatSeconds) counted = latest = Press.None; // the elements may belong to an unloaded scene
    }

    /// <summary>Judges a press that begins now on the element, or on the scene behind the interface when it is null.</summary>
    internal static bool Take(Touch touch, Element? target)
    {
        var isMeant = Accepts(target, touch.Position, touch.Key);
        latest = new(target, touch.Position, touch.Key != null, Clock.RealSeconds, target is { TakesEveryPress: true });
        if (isMeant) counted = latest;
        return isMeant;
    }

    /// <summary>Whether a press would count now.</summary>
    internal static bool Accepts(Element? target, Vector2 position, KeyFinger? key = null)
    {
        var isKey = key != null;
        var isFast = latest.IsRepeatedAt(position, isKey, FastSeconds);
        var isOtherTarget = counted.Target != target;
        var isLong = isFast || counted.IsSeries || isOtherTarget && target is { TakesPayment: true };
        var isRepeat = counted.IsRepeatedAt(position, isKey, isLong ? LongRepeatSeconds : RepeatSeconds);
        if (!isKey && isFast && isRepeat && target is { IsToggle: true } && !isOtherTarget) return false;
        if (key is { IsAlwaysMeant: true } || target is { TakesEveryPress: true } or { KeepsDrags: true }) return true;
        if (isKey && isTyping || isRepeat && (isOtherTarget || counted.IsSpent)) return false;
        var since = DrawnSeconds - SettleSeconds;
        return (target == null || target.UsableSince <= since) && !Interface.WasCovered(target, position, since);
    }

    internal static void Reset()
    {
        DrawnSeconds = 0;
        lastFrame = Clock.RealSeconds;
        counted = latest = Press.None;
        isTyping = false;
        lastKey = double.NegativeInfinity;
    }
}

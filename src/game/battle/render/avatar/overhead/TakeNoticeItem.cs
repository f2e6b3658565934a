using System.Numerics;

namespace Game.Battle.Render;

/// <summary>One pickup notice: an icon and a word that rise above the avatar and fade.</summary>
public sealed class TakeNoticeItem : Component
{
    /// <summary>Seconds for which a notice shows.</summary>
    public const float Lifetime = 0.8f;

    const float Rise = 1.1f, IconGap = 0.04f;

    /// <summary>The share of its time after which it starts to fade.</summary>
    const float FadeStart = 0.7f;

    Color color;
    double shownAt;

    public required WorldSprite SlotIcon { get; init; }
    public required WorldLabel MessageText { get; init; }

    public void Show(Sprite? icon, string message, Color textColor)
    {
        SlotIcon.Sprite = icon;
        MessageText.Text = message;
        color = textColor;
        shownAt = Clock.Seconds;
        // Both are anchored at the gap between them; this centres the pair.
        var gap = (SlotIcon.Size.X - MessageText.Size.X) / 2;
        SlotIcon.Object.LocalPosition = new(gap - IconGap, 0, 0);
        MessageText.Object.LocalPosition = new(gap, 0, 0);
        Object.LocalRotation = Quaternion.Identity;
        Object.ToLast();
        LateUpdate();
    }

    protected override void LateUpdate()
    {
        var share = Math.Min((float)(Clock.Seconds - shownAt) / Lifetime, 1);
        var opacity = Math.Min((1 - share) / (1 - FadeStart), 1);
        Object.LocalPosition = new(0, Rise * share, 0);
        SlotIcon.Tint = Color.White.Fade(opacity);
        MessageText.Color = color.Fade(opacity);
    }
}

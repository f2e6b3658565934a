using System.Reactive.Linq;
using Game.Battle.Core;

namespace Game.Progression;

/// <summary>A rank's title and guns. The panel keeps to the left edge of the view while its levels pass, and fades in and out.</summary>
public sealed class RankSliderBehaviour : Component
{
    public const float PanelLeftIndent = 15, VisibleTriggerValue = 1000, VisibleIndentValue = 500;

    const float FadeOutSpeed = 50;

    float minPoint, maxPoint;
    bool hasWeapons;

    public required Label RankText { get; init; }
    public required Image RankIcon { get; init; }
    public required RankWeaponPanelBehaviour[] Weapons { get; init; }

    public Element Root => (Element)Object;

    public IObservable<ItemDef> ClickListener => Weapons.Select(slot => slot.ClickListener).Merge();

    /// <param name="startPosition">The centre of its first level on the strip.</param>
    /// <param name="endPosition">The same of the next rank.</param>
    public void Initialize(LevelProgressRoot.Rank rank, float startPosition, float endPosition)
    {
        RankText.Text = LevelProgressRoot.Instance.GetNameByLevel(rank.StartLevel).ToUpper();
        RankIcon.Sprite = LevelProgressRoot.Instance.GetRankSpriteByLevel(rank.StartLevel);
        for (var i = 0; i < Weapons.Length; i++) Weapons[i].Show(rank.Rewards.ElementAtOrDefault(i));
        hasWeapons = rank.Rewards.Count > 0;
        minPoint = startPosition;
        maxPoint = Math.Max(minPoint, endPosition - Root.Width - 2 * PanelLeftIndent);
        Root.Opacity = 0;
    }

    public void UpdatePanelPosition(float viewPositionX)
    {
        var edge = viewPositionX - LevelProgressBehaviour.IndentSliderFromLeftValue;
        var depth = Math.Min(edge - (minPoint - VisibleTriggerValue), maxPoint + VisibleTriggerValue - edge);
        var isInRange = hasWeapons && depth >= 0;
        Root.Opacity = isInRange ? depth / VisibleIndentValue : float.Lerp(Root.Opacity, 0, Math.Min(1, Clock.Delta * FadeOutSpeed));
        Root.BlocksTouches = isInRange;
        if (isInRange) Root.X = LevelStrip.LeadIn + Math.Clamp(edge, minPoint, maxPoint) + PanelLeftIndent;
    }
}

using System.Numerics;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The arrow towards one shooter. It shows nothing until it has been placed for the first time.</summary>
public sealed class ActorIndicatorItem : ViewBehaviour
{
    public required DirectionArrow ArrowRoot { get; init; }
    public required Color EnemyColor { get; init; }
    public required Color AllyColor { get; init; }

    public void Initialize(bool isAlly)
    {
        ArrowRoot.Head.Color = isAlly ? AllyColor : EnemyColor;
        View.Scale = 1;
        if (isAlly) View.ToFirst(); // it must not hide an enemy's arrow
    }

    public void UpdateTransform(Vector2 position, float angle)
    {
        View.AnchoredPosition = position;
        ArrowRoot.Point(true, angle);
    }
}

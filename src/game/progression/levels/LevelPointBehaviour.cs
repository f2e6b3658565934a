/*
 * Shows whether the player has reached a level and how far the way to the next one is done.
 * Initialize has to run before SetProgressLine, which compares the player's points with the stored
 * RequiredPoints.
 */
using Game.Ui;

namespace Game.Progression;

/// <summary>A level's marker on a track, with the line that leads to the next one.</summary>
public sealed class LevelPointBehaviour : ViewBehaviour
{
    public required SceneObject CompletePanel { get; init; }
    public required SceneObject NotCompletePanel { get; init; }
    public required Label LevelText { get; init; }
    public required Label RequiredPointsText { get; init; }
    public required SceneObject ProgressLine { get; init; }
    public required Slider ProgressSlider { get; init; }
    public required SceneObject ProgressTextPanel { get; init; }
    public required Label ProgressText { get; init; }

    public int RequiredPoints { get; private set; }

    public void Initialize(int level, int requiredPoints)
    {
        RequiredPoints = requiredPoints;
        LevelText.Text = $"{level}";
        RequiredPointsText.Text = $"{requiredPoints}";
    }

    /// <param name="nextLevelPoints">0 for the last marker, which has no line.</param>
    public void SetProgressLine(int currentPoints, int nextLevelPoints)
    {
        CompletePanel.Active = currentPoints >= RequiredPoints;
        NotCompletePanel.Active = !CompletePanel.Active;
        ProgressLine.Active = nextLevelPoints != 0;
        // The line is hidden now, so its text and value may stay outdated.
        if (nextLevelPoints == 0) return;
        ProgressText.Text = $"{currentPoints}";
        // With 100 points required here, 300 for the next level and 150 reached, the value is 50 /
        // 200 = 0.25. The lower bound of 1 prevents a division by zero when both levels require
        // the same points.
        ProgressSlider.Value = (float)(currentPoints - RequiredPoints) / Math.Max(1, nextLevelPoints - RequiredPoints);
        // Both comparisons are strict, so the number shows on just the one line that the player is
        // partway along.
        ProgressTextPanel.Active = RequiredPoints < currentPoints && currentPoints < nextLevelPoints;
    }
}

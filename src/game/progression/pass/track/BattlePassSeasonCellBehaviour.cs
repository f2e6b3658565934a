/*
 * Shows a pass's icon and upper-case title on one of two plates, so that just one of FreeLayout
 * and EliteLayout is on. The padlock is set apart from that choice; SeasonBehaviour turns it on
 * for an elite pass that the player lacks.
 */
using Game.Ui;

namespace Game.Progression;

/// <summary>The cell that names a pass, at the start of its row.</summary>
public sealed class BattlePassSeasonCellBehaviour : ViewBehaviour
{
    public required Image PassIcon { get; init; }
    public required Label TitleText { get; init; }
    public required SceneObject FreeLayout { get; init; }
    public required SceneObject EliteLayout { get; init; }
    public required SceneObject LockLayout { get; init; }

    public void Initialize(Sprite? icon, bool isElite, bool isLock)
    {
        PassIcon.Sprite = icon;
        TitleText.Text = (isElite ? GetString("Elite pass") : GetString("Base pass")).ToUpper();
        FreeLayout.Active = !isElite;
        EliteLayout.Active = isElite;
        LockLayout.Active = isLock;
    }
}

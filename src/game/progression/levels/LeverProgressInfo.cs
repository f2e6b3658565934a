using Game.Backend;
using Game.Ui;

namespace Game.Progression;

/// <summary>A panel beside the level track that describes one thing and says when it becomes available.</summary>
public abstract class LeverProgressInfo : ViewBehaviour
{
    public required Label NameText { get; init; }
    public required Label InfoText { get; init; }
    public required Label StatusText { get; init; }

    public virtual void SetStatus(LevelRewardStatus status, int level)
    {
        StatusText.Active = status != LevelRewardStatus.Complete;
        (StatusText.Text, StatusText.Color) = status == LevelRewardStatus.Received
            ? (GetString("Received").ToUpper(), Style.Green)
            : (LockedText(level).ToUpper(), Style.Gold);
    }

    public void Open() => View.Active = true;

    public void Close() => View.Active = false;

    protected virtual string LockedText(int level) => string.Format(GetString("Available : Level {0}"), level);

    /// <summary>For what comes with its level and need not be taken.</summary>
    protected void SetUnlockLevel(int level) => SetStatus(
        MetaManager.Instance.MetaPlayer.Level < level ? LevelRewardStatus.NotComplete : LevelRewardStatus.Received, level);

    protected void Describe((string Name, string Description) texts)
    {
        NameText.Text = texts.Name.ToUpper();
        InfoText.Text = texts.Description.ToUpper();
    }
}

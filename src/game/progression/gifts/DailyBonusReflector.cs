using Game.Menu;
using Game.Ui;

namespace Game.Progression;

/// <summary>An indicator that is on while any gift can be taken. It is evaluated at each reload of a gift list.</summary>
public abstract class DailyBonusReflector : Component
{
    public bool IsReady { get; private set; }

    protected abstract void SetStatus(bool isReady);

    protected override void Created()
    {
        var root = RewardsRootBehaviour.Instance!;
        root.RefreshListener.Listen(this, _ => Evaluate(root).Succeeds().Forget());
    }

    async Task Evaluate(RewardsRootBehaviour root)
    {
        IsReady = await root.DailyBonuses.GetStatus().EndWith(this)
            || await root.NewcomerBonuses.GetStatus().EndWith(this)
            || await root.SubBonuses.GetStatus();
        SetStatus(IsReady);
    }
}

/// <summary>Highlights the classic menu's rewards button.</summary>
public sealed class DailyBonusMenuButtonReflector : DailyBonusReflector
{
    public required MenuButton MenuButton { get; init; }

    protected override void SetStatus(bool isReady) => MenuButton.SetHighlighted(isReady);
}

/// <summary>Shows the bubble over the town's prize tent, and lets the tent bounce.</summary>
public sealed class DailyBonusBuildReflector : DailyBonusReflector
{
    public required HubBuildNavigateBubble Bubble { get; init; }
    public required BounceWithBlinkAnimation Animation { get; init; }

    protected override void SetStatus(bool isReady)
    {
        Bubble.SetState(isReady);
        Animation.SetState(isReady);
    }
}

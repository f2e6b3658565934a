using Game.Menu;
using Game.Ui;

namespace Game.Progression;

/// <summary>What a cup holds.</summary>
public readonly record struct RewardArgs(RewardType Type, int Count);

/// <summary>One cup of the thimble game. Face up it is lifted off its gift; face down it covers it.</summary>
public sealed class DailyBonusCellBehaviour : ViewBehaviour
{
    /// <summary>How long a picked cup takes to open.</summary>
    public const float OpenSeconds = 0.7f;

    const float Lift = 196, Tilt = -12, HoverLift = 16, HoverSpeed = 14;

    public required Button CellButton { get; init; }
    public required Image Icon { get; init; }
    public required Label CountText { get; init; }

    /// <summary>Shown while the cup can be picked.</summary>
    public required SceneObject Outline { get; init; }

    /// <summary>The gift.</summary>
    public required Element ActiveLayout { get; init; }

    public required Element Cup { get; init; }

    /// <summary>The light behind a gift that was won.</summary>
    public required Element Glow { get; init; }

    /// <summary>Whether it is face up.</summary>
    public bool IsUnlock { get; private set; }

    public void Initialize(RewardArgs args)
    {
        Icon.Sprite = MenuItemStorageBehaviour.GetRewardIcon(args.Type, null);
        CountText.Text = args.Count > 1 ? $"x{args.Type.AmountText(args.Count)}" : "";
    }

    /// <param name="atStart">Turns it without the animation of a win.</param>
    public void SetUnlock(bool isUnlock, bool atStart)
    {
        ActiveLayout.Active = IsUnlock = isUnlock;
        Glow.Active = isUnlock && !atStart;
        ShowLift(isUnlock && atStart ? 1 : 0);
        if (!Glow.Active) return;
        Tween.Run(View, OpenSeconds, ShowLift, Curves.OutBack);
        Tween.Run(View, OpenSeconds, t => Glow.Opacity = t);
        Style.Pop(ActiveLayout, 0.3f);
    }

    public void SetAvailable(bool isAvailable) => Outline.Active = CellButton.Interactable = isAvailable;

    protected override void Update()
    {
        if (IsUnlock) return;
        var target = CellButton is { IsHovered: true, Interactable: true } ? HoverLift : 0;
        Cup.Y = MathF.Abs(target - Cup.Y) < 0.5f ? target : float.Lerp(Cup.Y, target, Math.Min(1, HoverSpeed * Clock.Delta));
    }

    void ShowLift(float share)
    {
        Cup.Y = Lift * share;
        Cup.Angle = Tilt * share;
    }
}

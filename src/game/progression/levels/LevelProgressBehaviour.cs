using Game.Backend;
using Game.Loadout;
using Game.Menu;
using Game.Ui;

namespace Game.Progression;

/// <summary>The level track: a strip of all levels with their rewards and ranks, and a panel that describes what is tapped.</summary>
public sealed class LevelProgressBehaviour : MetaReflectorBehaviour
{
    /// <summary>In place of a level: the reward that the player should look at next.</summary>
    public const int NextReward = int.MaxValue;

    /// <summary>The left margin in which the target cell and the rank panels settle.</summary>
    public const float IndentSliderFromLeftValue = 100;

    /// <summary>A glide ends when a frame would move the strip by no more than this.</summary>
    const float SmallestMove = 0.02f;

    LevelReward? selectedReward;
    (float Target, float Position)? glide;
    int requestedLevel = NextReward;
    bool hasStarted, isStale = true;

    public required UiNavogationItemBehaviour NavigationItem { get; init; }
    public required LevelStrip Strip { get; init; }
    public required LeverProgressInfoReward RewardInfo { get; init; }
    public required LeverProgressInfoAbility AbilityInfo { get; init; }
    public required LeverProgressInfoWeapon WeaponInfo { get; init; }
    public required RewardFlash Flash { get; init; }
    public required SceneObject FailedNotice { get; init; }

    /// <summary>The share of the remaining distance that a glide covers per second.</summary>
    public float ScrollSpeed { get; init; } = 2;

    /// <summary>Opens the screen and glides to a level, or to the <see cref="NextReward"/>.</summary>
    public async Task ScrollToReward(int targetLevel)
    {
        // A strip that is not built yet glides there as soon as it is.
        requestedLevel = targetLevel;
        if (!NavigationItem.IsOpen) NavigationItem.Open();
        if (isStale) return;
        requestedLevel = NextReward;
        if (targetLevel == NextReward)
        {
            selectedReward = await LevelProgressRoot.Instance.GetNextReward().EndWith(this);
            targetLevel = selectedReward.RewardDef.Level;
        }
        Strip.Scroll.Stop();
        glide = (Strip.Step * targetLevel - Strip.CellWidth / 2 - IndentSliderFromLeftValue, Strip.Position);
        ShowSelectedReward();
    }

    public async Task RefreshRewards()
    {
        isStale = true;
        var table = LevelProgressRoot.Instance.GetLevelRewards();
        FailedNotice.Active = !await table.Succeeds().EndWith(this);
        if (FailedNotice.Active || !IsRunning) return;
        isStale = false;
        Strip.Show(await table, LevelProgressRoot.Instance.GetRankRewards(), Player.Experience);
        await ScrollToReward(requestedLevel);
    }

    /// <summary>The reply changes the player's pending rewards, which refreshes the strip.</summary>
    public async Task TakeReward(LevelReward reward)
    {
        var request = new GetLevelRewardRequest(reward.RewardDef.Index);
        if (await Executor.Execute<ProgressRewardWrapper>(request).WhileBusy() is not { Player: { } player } reply) return;
        if (reply.Reward?.Chest is { } chest)
        {
            Player.UpdateValue(chest, chest.BoxType, player);
            return;
        }
        Player.UpdateValue(player, byPause: false);
        if (IsRunning && reward.Count is { } count)
            Flash.Show(Sound.PassReward, new Gain(RewardPictures.Large(reward.Type, reward.Value), reward.Type.AmountText(count)));
    }

    protected override void Started()
    {
        hasStarted = true;
        Strip.RewardClickListener.Listen(this, OnRewardClick);
        Strip.AbilityClickListener.Listen(this, args => ShowInfo(null, () => AbilityInfo.Render(args)));
        Strip.WeaponClickListener.Listen(this, item => ShowInfo(null, () => WeaponInfo.Render(item)));
        RewardInfo.GetClickListener.Listen(this, reward => TakeReward(reward).Forget());
        AbilityInfo.InfoClickListener.Listen(this, GoToAbility);
        Init(p => p.ProgressRewards, p => p, _ => RefreshRewards().Forget());
    }

    /// <summary>Catches up with a change that came while the screen was hidden, or with a table that failed to load.</summary>
    protected override void Enabled()
    {
        if (hasStarted && isStale) RefreshRewards().Forget();
    }

    protected override void Update()
    {
        // The strip is elsewhere than the glide left it when the wheel has moved it.
        if (Pointers.AnyHeld || glide?.Position != Strip.Position) glide = null;
        if (glide is not var (finalPoint, position) || Clock.Delta == 0) return;
        var target = Math.Min(Strip.Scroll.ScrollRange.X, finalPoint);
        var next = float.Lerp(position, target, Math.Min(1, Clock.Delta * ScrollSpeed));
        var hasArrived = MathF.Abs(next - position) <= SmallestMove;
        Strip.Position = hasArrived ? target : next;
        glide = hasArrived ? null : (finalPoint, Strip.Position);
    }

    void OnRewardClick(LevelReward reward)
    {
        if (reward == selectedReward && reward.Status == LevelRewardStatus.Complete)
        {
            TakeReward(reward).Forget();
            return;
        }
        selectedReward = reward;
        ShowSelectedReward();
    }

    void ShowSelectedReward() => ShowInfo(selectedReward, () =>
    {
        if (selectedReward != null) RewardInfo.Render(selectedReward);
    });

    void ShowInfo(LevelReward? marked, Action render)
    {
        foreach (var panel in (LeverProgressInfo[])[RewardInfo, AbilityInfo, WeaponInfo]) panel.Close();
        Strip.Mark(marked);
        render();
    }

    void GoToAbility(SuperAbilityType type)
    {
        NavigationItem.Close();
        RootMenuNavigationBehaviour.Instance?.SuperAbilities?.Open(type).Forget();
    }
}

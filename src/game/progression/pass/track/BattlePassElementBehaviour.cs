/*
 * Drives one reward cell of the pass track, from the look of its level to the taking of its
 * reward. Initialize sets the visible parts from the level and decides canTake, which the click
 * filter set up in Created reads on each tap. An accepted tap runs TakeReward, which asks the
 * backend, updates the player, has the root refresh and then plays the taken effect.
 * Root.IsTakeReward is shared between cells, so while one plays its effect, taps on the others are
 * dropped.
 */
using System.Reactive.Linq;
using Game.Backend;
using Game.Menu;
using Game.PassModels;
using Game.Ui;

namespace Game.Progression;

/// <summary>One level's reward in one pass. A tap takes it when it is ready.</summary>
public sealed class BattlePassElementBehaviour : ViewBehaviour
{
    public const string AvailableColor = "#00000066", UnavailableColor = "#000000A6";
    public const string DoneTrigger = "IsDone", AvailableState = "RewardAvailable";

    /// <summary>
    /// Outlasts the 0.7 second clip that LevelCellView gives DoneTrigger, so the clip can end
    /// before PlayTaken rewinds the cell.
    /// </summary>
    const int TakenEffectMs = 1500;

    bool canTake;

    public required PlateButton Button { get; init; }

    /// <summary>The plate of a cell whose reward is still to be had.</summary>
    public required PlateLook RewardLook { get; init; }

    public required SceneObject SkinReward { get; init; }
    public required SceneObject OtherReward { get; init; }
    public required SceneObject CombinedLayout { get; init; }
    public required Image[] SkinIcons { get; init; }
    public required Image[] OtherIcons { get; init; }
    public required AmountView HardAmount { get; init; }
    public required AmountView SoftAmount { get; init; }
    public required SceneObject TakenMark { get; init; }
    public required Image LockImage { get; init; }
    public required Plate Overlay { get; init; }
    public required SceneObject Glow { get; init; }
    public required SceneObject Highlight { get; init; }
    public required Animator Animator { get; init; }

    public Level CurrentLevel { get; private set; } = null!;

    static BattlePassRootBehaviour Root => BattlePassRootBehaviour.Instance!;

    /// <param name="isAvailable">The player has the cell's pass.</param>
    /// <param name="isPreview">The cell only shows the rewards, and cannot be tapped.</param>
    public void Initialize(Level level, bool isDone, bool isAvailable, bool isPreview)
    {
        CurrentLevel = level;
        ShowRewards(level.Rewards);
        // An earned level is either ready or taken, and level.IsReward tells which: false lets it
        // be tapped outside a preview, true shows the check mark. A level whose pass the player
        // lacks is neither.
        var isEarned = isDone && isAvailable && !level.IsRewardless;
        canTake = isEarned && !level.IsReward && !isPreview;
        Button.BlocksTouches = Glow.Active = Highlight.Active = Animator.IsEnabled = canTake;
        TakenMark.Active = isEarned && level.IsReward;
        Button.Look = level.IsRewardless || TakenMark.Active ? Style.Inset : RewardLook;

        Overlay.Active = !isDone || !isAvailable;
        LockImage.Active = Overlay.Active && !level.IsRewardless;
        var shade = RichPlatform.TryParseColor(isAvailable ? AvailableColor : UnavailableColor);
        Overlay.Look = Overlay.Look with { Top = shade, Bottom = shade };
        LockImage.Color = isAvailable ? Color.White : Style.Dim;
    }

    protected override void Created() =>
        Button.Clicked.Where(_ => canTake && !Root.IsTakeReward).Listen(this, _ => TakeReward().Forget());

    void ShowRewards(List<Reward> rewards)
    {
        Reward? Find(RewardType kind) => rewards.Find(reward => reward.GetKind() == kind);

        // At most one of the three layouts shows. A skin with a chest uses the combined one; a
        // skin with hard currency uses the skin layout, and the currency appears only as an
        // amount. Without a skin, the other layout takes the first of box, hard and soft that
        // exists.
        var (skin, box, hard, soft) = (Find(RewardType.Skin), Find(RewardType.Box), Find(RewardType.Hard), Find(RewardType.Soft));
        var other = box ?? hard ?? soft;
        CombinedLayout.Active = skin != null && box != null;
        SkinReward.Active = skin != null && box == null;
        OtherReward.Active = skin == null && other != null;
        foreach (var icon in SkinIcons) icon.Sprite = skin?.GetIcon();
        foreach (var icon in OtherIcons) icon.Sprite = other?.GetIcon();
        ShowAmount(HardAmount, hard);
        ShowAmount(SoftAmount, soft);
    }

    static void ShowAmount(AmountView view, Reward? reward)
    {
        view.Active = reward != null;
        view.Number.Text = $"+{reward?.GetAmountText()}";
    }

    async Task TakeReward()
    {
        var request = new GetRewardRequest(CurrentLevel.Id);
        // A reply without a player record ends the attempt before the player is changed, and the
        // cell can still be tapped.
        if (await Executor.Execute<Meta.AuthResult>(request).WhileBusy() is not { Player: { } record } reply) return;
        Rewind();
        await GameEngine.Wait.NextFrame();

        var (player, box) = (MetaManager.Instance.MetaPlayer, reply.Rewards?.FirstLoot());
        if (box != null) player.UpdateValue(box, box.BoxType, record);
        Report(reply.Rewards ?? [], box);
        player.UpdateValue(record, byPause: false);
        // The cell may have gone during the awaits. The player is updated in either case, but the
        // refresh and the effect are then skipped.
        if (!IsGone) Root.Refresh().Listen(this, _ => PlayTaken(box == null ? reply.Rewards?.FirstOrDefault() : null).Forget());
    }

    static void Report(List<Reward> rewards, Box? box)
    {
        if (box != null)
        {
            ResourcesWrapper.Received(ResourceType.Money, Source.SeasonRewards, box.Loot!.Soft);
            return;
        }
        foreach (var reward in rewards)
            if (reward.Type is Reward.SoftKey or Reward.HardKey && reward.GetAmount() is { } amount)
                ResourcesWrapper.Received(reward.Type == Reward.SoftKey ? ResourceType.Money : ResourceType.Gold,
                    Source.SeasonRewards, amount);
    }

    /// <param name="flashed">Null for a chest, which has a screen of its own.</param>
    async Task PlayTaken(Reward? flashed)
    {
        // Initialize turns the animator off in a cell that cannot be taken, so it is enabled here
        // for the length of the effect.
        Root.IsTakeReward = Animator.IsEnabled = true;
        Animator.Fire(DoneTrigger);
        if (flashed == null) MenuSound.Play(Sound.PassReward);
        else Root.BattlePass.Flash.Show(Sound.PassReward, new Gain(flashed.GetIcon(), flashed.GetAmountText()));
        await Wait.Ms(TakenEffectMs);
        Rewind();
        Root.IsTakeReward = Animator.IsEnabled = false;
    }

    /// <summary>Puts the cell at rest, also when its screen was hidden in the middle of an animation.</summary>
    void Rewind()
    {
        if (IsGone) return;
        // PlayTaken disables the animator straight after this, so the rest pose is advanced by
        // hand and not left to the next frame.
        Animator.Play(AvailableState);
        Animator.Advance(Clock.Delta);
    }
}

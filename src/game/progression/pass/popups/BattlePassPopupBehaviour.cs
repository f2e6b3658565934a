using Game.Menu;
using Game.PassModels;
using Game.Storage;
using Game.Ui;

namespace Game.Progression;

/// <summary>Offers the pass's announcement and its level-up popup to the popup queue after every load.</summary>
public sealed class BattlePassPopupBehaviour : Component
{
    public required BattlePassLevelUpBehaviour LevelUp { get; init; }

    static BattlePassRootBehaviour Root => BattlePassRootBehaviour.Instance!;

    /// <summary>The popup is due when the level has changed and two or more reached levels are not taken.</summary>
    public static bool CheckLevelUp(Season? season) =>
        season != null && season.SeasonLevel != PrefsStorage.Instance.PreviousSeasonLevel
        && season.Passes[0].Levels.Count(level => level is { IsDone: true, IsReward: false }) > 1;

    protected override void Created() => Root.RefreshListener.Listen(this, Register);

    void Register(BattlePassWrapper wrapper)
    {
        if (PopupOrderBehaviour.Instance is not { } queue) return;
        queue.Show(new()
        {
            Name = PopupOrderBehaviour.BattlePassFeaturing, Item = Root.PassInformation,
            IsAvailable = !PrefsStorage.Instance.Tutorial.SeasonTutorialShowed,
            ExtraAction = () =>
            {
                PrefsStorage.Instance.Tutorial.SeasonTutorialShowed = true;
                MenuSound.Play(Sound.FadeIn);
            },
        });
        queue.Show(new()
        {
            // Between the steps of a season's end it would lead to a track that is closed.
            Name = PopupOrderBehaviour.BattlePassLevelUp, Item = LevelUp,
            IsAvailable = !Root.IsFinishSeason && CheckLevelUp(wrapper.CurrentSeason),
            ExtraAction = () => LevelUp.Initialize(wrapper.CurrentSeason!, wrapper.SeasonPosition + 1),
        });
    }
}

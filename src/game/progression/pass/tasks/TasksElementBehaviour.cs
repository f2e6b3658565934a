/*
 * Shows one task and carries out its three actions: claiming, skipping for hard currency and
 * advancing by advert. TasksBehaviour calls Initialize on each new card, which stores the request
 * bodies and the cost that the click handlers use later. Both skips meet in SkipTask, while a
 * claim runs through CloseClaimed. Success on either path ends in a Refresh of the pass's root.
 */
using System.Reactive.Linq;
using Game.Backend;
using Game.Menu;
using Game.PassModels;
using Game.Shell;
using Game.Shop;
using Game.Ui;

namespace Game.Progression;

/// <summary>One task's card. A finished task is claimed; an open one is completed for hard currency or advanced by an advert.</summary>
public sealed class TasksElementBehaviour : ViewBehaviour
{
    public const string ProgressTextFormat = "{0} / {1}";

    const float StampSeconds = 0.4f, RestSeconds = 0.9f, FadeSeconds = 0.4f;

    /// <summary>
    /// These three fields are placeholders until Initialize replaces them, so it must run before a
    /// button can be pressed.
    /// </summary>
    TaskSkipWrapper skip = new();
    TaskReceiveWrapper claim = new();
    int currentCost;

    public required Showcase Picture { get; init; }
    public required Label TitleText { get; init; }
    public required Label CostText { get; init; }
    public required Label RewardText { get; init; }
    public required Bar Progress { get; init; }
    public required SceneObject SkipLayout { get; init; }
    public required SceneObject CompleteBackLayout { get; init; }
    public required SceneObject LockLayout { get; init; }
    public required Element ClaimedMark { get; init; }
    public required PlateButton AdButton { get; init; }
    public required Button HardButton { get; init; }
    public required Button GetButton { get; init; }

    /// <param name="isLocked">It is an elite task, and the player does not have that pass.</param>
    public void Initialize(PassTask task, TaskSkipWrapper skipBody, bool isLocked)
    {
        skip = skipBody;
        claim = new() { Id = task.Id, Points = task.RewardPoints };
        currentCost = task.Cost;
        Picture.Picture.Sprite = TaskPictures.Of(task.Type);
        if (GameWindow.IsOpen) Sprite.PrepareInBackground([Picture.Picture.Sprite]);
        TitleText.Text = TasksNames.GetTaskName(task.Type).ToUpper();
        RewardText.Text = $"{task.RewardPoints}";
        CostText.Text = Currency.Hard.AmountText(task.Cost);
        AdButton.Text = $"+{task.StepSkip}";
        // The text stops at the goal, so 12 of 10 reads "10 / 10", while the bar is given the
        // unclamped 12.
        Progress.Text = string.Format(ProgressTextFormat, Math.Min(task.CurrentValue, task.Value), task.Value);
        Progress.Max = task.Value;
        Progress.Value = task.CurrentValue;

        // A locked elite task never counts as complete, even when done, so the card shows the lock
        // and offers no claim.
        var isComplete = !isLocked && task is { Done: true, Received: false };
        LockLayout.Active = isLocked;
        SkipLayout.Active = !isLocked && !isComplete;
        GetButton.Active = CompleteBackLayout.Active = isComplete;
        // There is no branch that restores the colour, because TasksBehaviour builds new cards at
        // each load instead of reusing them.
        if (isComplete) Picture.LightColor = Style.Gold;
    }

    protected override void Created()
    {
        AdButton.Clicked.Listen(this, _ => SkipForAdvert().Forget());
        HardButton.Clicked.Listen(this, _ =>
        {
            MenuSound.Play(Sound.BuyGems);
            SkipTask(PutTaskRequest.HardKey).Forget();
        });
        GetButton.Clicked.Listen(this, _ =>
        {
            MenuSound.Play(Sound.UpgradeDraft);
            // A successful claim arrives as an HttpException with SuccessCode, so the error
            // handler is the success path; normal results and other errors change nothing on this
            // card.
            Executor.Execute(new PostTaskPointsRequest(claim))
                .AsProcessView(SceneType.Menu)
                .Subscribe(static _ => { }, error =>
                {
                    if (error is HttpException { Code: PostTaskPointsRequest.SuccessCode }) CloseClaimed().Forget();
                })
                .EndWith(this);
        });
    }

    async Task CloseClaimed()
    {
        // Blocks a second claim while the stamp and the fade play.
        GetButton.Interactable = false;
        ClaimedMark.Active = true;
        new Sequence()
            .Then(StampSeconds, t => ClaimedMark.Scale = t, Curves.OutBack)
            .Wait(RestSeconds)
            .Then(FadeSeconds, t => View.Opacity = 1 - t)
            .Run(View);
        // Waits as long as the sequence runs, 0.4 + 0.9 + 0.4 = 1.7 seconds, so the refresh comes
        // after the card has faded out.
        await Wait.Seconds(StampSeconds + RestSeconds + FadeSeconds);
        BattlePassRootBehaviour.Instance?.Refresh();
    }

    async Task SkipForAdvert()
    {
        if (await AdsPopup.WatchVideo(AdUnitType.SkipTaskReward)) await SkipTask(PutTaskRequest.AdKey);
    }

    async Task SkipTask(string way)
    {
        var player = MetaManager.Instance.MetaPlayer;
        // An advert costs 0, so it passes the balance check below and reports no spending at the
        // end.
        var cost = way == PutTaskRequest.HardKey ? currentCost : 0;
        if (player.Hard < cost)
        {
            // With 30 in hand and a cost of 50 the shop opens and this call ends. Once the
            // currency is obtained, a new call starts and checks the balance again.
            RootMenuNavigationBehaviour.Instance?.ShopNavigationBehaviour?
                .NavigateToBuyCurrency(ProductType.Hard, cost)
                .Where(isObtained => isObtained)
                .Listen(this, _ => SkipTask(way).Forget());
            return;
        }
        // An answer without a player record counts as a failure: the error is shown, and
        // currencies, points and analytics stay untouched.
        if (await Executor.Execute<Meta.AuthResult>(new PutTaskRequest(skip, way)).WhileBusy() is not { Player: { } record })
        {
            var (title, body) = (GetString("Server error"), GetString("Server error occurred, try again later"));
            PopupObservable.ShowError(SceneType.Menu, title, body, outSideTapClose: true).Listen(static _ => { });
            return;
        }
        BattlePassRootBehaviour.Instance?.Refresh();
        player.UpdateCurrencies(record);
        player.UpdatePoints(record);
        AnalyticsWrapper.Event(Analytics.Meta.ForceCompleteTask,
            new Dictionary<string, object?> { ["seasonId"] = skip.SeasonId, ["taskId"] = skip.TaskId, ["passId"] = skip.PassId },
            AnalyticsWrapper.Default);
        if (cost > 0) ResourcesWrapper.Spent(ResourceType.Gold, Target.TaskSpeedUp, cost);
    }
}

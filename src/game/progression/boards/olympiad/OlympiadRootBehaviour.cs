using System.Reactive.Linq;
using System.Reactive.Subjects;
using Game.Backend;
using Game.Menu;
using Game.Shell;
using Game.Storage;

namespace Game.Progression;

/// <summary>Knows when the current olympiad finishes, and queues the popup with the prizes of a finished one.</summary>
public sealed class OlympiadRootBehaviour : Component
{
    /// <summary>Margins for the backend's clock.</summary>
    static readonly TimeSpan finishDelay = TimeSpan.FromSeconds(2), startDelay = TimeSpan.FromSeconds(5);

    DateTime finishDate;
    AsyncSubject<DateTime>? finishRequest;
    (DateTime Due, Action Run)? timer;

    static OlympiadRootBehaviour() => GameLoop.ResetParts += () => Instance = null;

    public static OlympiadRootBehaviour? Instance { get; private set; }

    public required OlympiadFinishLayout FinishLayout { get; init; }

    /// <summary>Gives the edition, or null when the request has failed.</summary>
    public IObservable<OlympiadWrapper?> GetOlympiad(OlympiadType type) =>
        Executor.Execute<OlympiadsWrapper>(new OlympiadRequests.GetOlympiadInformation(type))
            .Select(reply => reply?.Olympiad)
            .Catch(Observable.Return<OlympiadWrapper?>(null));

    /// <summary>Gives the current edition's finish in UTC. When the request fails, that is the last known one, or the default.</summary>
    public IObservable<DateTime> GetCurrentFinishTime()
    {
        if (finishDate >= Clock.UtcNow) return Observable.Return(finishDate);
        if (finishRequest != null) return finishRequest;
        var shared = finishRequest = new();
        GetOlympiad(OlympiadType.Current).Listen(this, edition =>
        {
            if (edition != null)
            {
                finishDate = RichTime.ParseUtc(edition.FinishDate);
                var rewards = PrefsStorage.Instance.Rewards;
                if (finishDate < rewards.OlympiadRewardDate) rewards.OlympiadRewardDate = finishDate;
            }
            finishRequest = null;
            shared.OnNext(finishDate);
            shared.OnCompleted();
        });
        return shared;
    }

    /// <summary>Asks for the player's prizes, if an edition has finished since they were last collected.</summary>
    public void CheckReward()
    {
        if (PrefsStorage.Instance.Rewards.OlympiadRewardDate >= Clock.UtcNow) return;
        Executor.Execute<OlympiadFinalRewards>(new OlympiadRequests.GetPositionRequest(current: false))
            .Catch(Observable.Empty<OlympiadFinalRewards?>())
            .Listen(this, reply =>
            {
                if (reply?.Rewards is not [_, ..] prizes) return;
                PopupOrderBehaviour.Instance?.Show(new()
                {
                    Name = PopupOrderBehaviour.OlympiadFinish, Item = FinishLayout, IsAvailable = true,
                    ExtraAction = () => FinishLayout.Initialize(prizes, reply.OlympiadResult),
                });
            });
    }

    /// <summary>Checks for prizes when the current edition finishes.</summary>
    public void CheckFinish() => timer = (finishDate + finishDelay, CheckReward);

    /// <summary>Reopens the menu when the next edition starts.</summary>
    public void CheckStart() => GetOlympiad(OlympiadType.Next).Listen(this, next =>
    {
        if (next != null) timer = (RichTime.ParseUtc(next.StartDate) + startDelay, () => SceneFactory.Open(SceneType.Menu));
    });

    protected override void Created()
    {
        if (Instance.Exists() && Instance.Object.Scene == Object.Scene) Destroy();
        else Instance = this;
    }

    protected override void Started()
    {
        GetCurrentFinishTime().Where(date => date != default).Listen(this, _ => CheckFinish());
        CheckReward();
    }

    // Follows the wall clock, because game time falls behind while the machine sleeps.
    protected override void Update()
    {
        if (timer is not var (due, run) || Clock.UtcNow < due) return;
        timer = null;
        run();
    }
}

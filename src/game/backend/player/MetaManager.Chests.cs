using System.Reactive.Linq;
using System.Reactive.Subjects;
using Game.Shell;
using Game.Shop;
using Game.Ui;
using Serilog;

namespace Game.Backend;

/// <summary>The chest requests. Several may be pending at once; each applies its own reply.</summary>
public sealed partial class MetaManager
{
    public void BoxSpawn() => Run(Ask<Meta.AuthResult>(new GetSpawnRequest()), reply =>
    {
        Preferences.CountSpawnedBoxes++;
        MetaPlayer.UpdateValueBoxSpawn(reply);
        PlayerPreferencesManager.Instance.Save(withCustomize: false).Forget();
    });

    /// <summary>Emits the chest once it has started to unlock. It never completes, and emits nothing on an error.</summary>
    public IObservable<RequestModels.BoxDef> BoxTap(RequestModels.BoxDef chest)
    {
        var started = new Subject<RequestModels.BoxDef>();
        Run(Ask<Meta.AuthResult>(new GetTapRequest(chest.Id)), reply =>
        {
            MetaPlayer.UpdateValueBoxTap(reply);
            started.OnNext(chest);
        });
        return started;
    }

    public void OpenBox(RequestModels.BoxDef chest) =>
        Run(Ask<Box>(new GetOpenRequest(chest.Id)), box => MetaPlayer.UpdateValue(box, chest.Type, null));

    /// <summary>Pays for the rest of a chest's wait and opens it.</summary>
    public void BoxSkipTimeByHard(RequestModels.BoxDef chest) => SkipByHard(chest).Forget();

    async Task SkipByHard(RequestModels.BoxDef chest)
    {
        var price = await Executor.ExecuteAsync<SkipCostDef>(new GetSkipPriceRequest(chest.Id));
        var skipped = Executor.Execute<BoxSkipTimeByHardDef>(new GetSkipHardRequest(chest.Id)).SelectMany(reply =>
        {
            if (reply != null) MetaPlayer.UpdateValue(reply);
            return Executor.Execute<Box>(new GetOpenRequest(chest.Id));
        });
        Run(Busy(skipped), box =>
        {
            MetaPlayer.UpdateValue(box, chest.Type, null);
            ResourcesWrapper.Spent(ResourceType.Gold, Target.BoxSpeedUp, price?.Cost ?? 0);
        });
    }

    /// <summary>Shortens a chest's wait after an advert, and opens it when no time is left. The action receives the opened chest.</summary>
    public void BoxSkipTimeViaAd(RequestModels.BoxDef chest, Action<Box?> action)
    {
        var skipped = Executor.Execute<BoxSkipTimeViaAd>(new GetSkipAdsRequest(chest.Id)).SelectMany(reply =>
        {
            if (reply != null) MetaPlayer.UpdateValue(reply);
            var isReady = MetaPlayer.GetCurrentChest(chest) is { Status: not BoxStatus.Processing };
            return isReady ? Executor.Execute<Box>(new GetOpenRequest(chest.Id)) : Observable.Return<Box?>(null);
        });
        Busy(skipped).Subscribe(
            box => Guard(() =>
            {
                action(box);
                if (box != null) MetaPlayer.UpdateValue(box, chest.Type, null);
            }),
            LogError);
    }

    /// <summary>The card that an advert adds to an opened chest.</summary>
    public IObservable<AdditionalCardDef?> GetAdditionalCardAsync(BoxType type, Loot loot) =>
        Ask<AdditionalCardDef>(new PostAdsRequest(type, loot)).Do(reply =>
        {
            if (reply != null) MetaPlayer.UpdateValue(reply);
        });

    public IObservable<SkipCostDef?> BoxGetCostForSkipAsync(RequestModels.BoxDef chest) =>
        Ask<SkipCostDef>(new GetSkipPriceRequest(chest.Id)).Do(reply => RefreshPlayer(reply, byPause: false));

    static IObservable<T?> Ask<T>(BaseHttpRequest request) => Busy(Executor.Execute<T>(request));

    static IObservable<T> Busy<T>(IObservable<T> call) => call.AsProcessView(SceneType.Menu, withTimer: true);

    /// <summary>Runs an unawaited request: an error is logged and leaves the model unchanged.</summary>
    static void Run<T>(IObservable<T?> call, Action<T> use) where T : class => call.Subscribe(
        reply => Guard(() =>
        {
            if (reply != null) use(reply);
        }),
        LogError);

    static void Guard(Action use)
    {
        try { use(); }
        catch (Exception e) { LogError(e); }
    }

    static void LogError(Exception error) => Log.Error(Logger.Events.Exception, error);
}

/*
 * Turns the advert service's events into one result stream per placement and, for the async
 * methods, into a task. A request notes its placement as the latest of its type, opens a stream
 * with Begin and asks the service to load. OnHappened and the timers send results through Push to
 * that placement, and Handle shows a loaded advert or ends the task. Initialize has to run first,
 * since it subscribes to the service's events.
 */
using System.Reactive.Disposables;
using System.Reactive.Linq;
using System.Reactive.Subjects;
using Game.Ui;
using Serilog;

namespace Game.Backend;

/// <summary>
/// The entry point for all adverts. Each placement's latest request has a stream of results, and the async methods await its outcome. A
/// failed task means that no reward was earned.
/// </summary>
public sealed class AdsWrapper
{
    /// <summary>A video is asked for once a second, so long.</summary>
    static readonly TimeSpan LoopDelay = TimeSpan.FromSeconds(1);
    /// <summary>
    /// Limits the search for a video, and also each waiting step of an interstitial.
    /// </summary>
    static readonly TimeSpan LoopReset = TimeSpan.FromSeconds(12);

    static AdsWrapper? instance;

    /// <summary>
    /// Keyed by placement. A new request replaces the stream, so listeners of the previous one get
    /// no further results.
    /// </summary>
    readonly Dictionary<string, ReplaySubject<AdResult>> subjectsBuffer = [];
    /// <summary>
    /// Assigning to a SerialDisposable disposes what it held, so at most one video search runs at a
    /// time.
    /// </summary>
    readonly SerialDisposable videoLoop = new();
    readonly SerialDisposable interstitialLimit = new();
    bool initialized;
    /// <summary>
    /// An AdvertEvent tells the type but not the placement, so results go to the latest one
    /// requested of that type.
    /// </summary>
    string bannerUnitId = "", interstitialUnitId = "", videoUnitId = "";
    /// <summary>
    /// Set by VideoRewarded and cleared by the next video request. Handle reads it when an advert
    /// closes.
    /// </summary>
    bool adsWatched;

    static AdsWrapper() => GameLoop.ResetParts += () => instance = null;

    public static AdsWrapper Instance => instance ??= new();

    static IAdverts Service => DeviceServices.Adverts;

    public void Initialize()
    {
        // A second call would subscribe OnHappened twice and deliver each result twice.
        if (initialized) return;
        initialized = true;
        // Subscribed before Start, so that events raised while the service starts are not missed.
        Service.Happened += OnHappened;
        Service.Start(AdUnits.AppKey);
        Service.TrackNetworkState(true);
    }

    public void Pause(bool isPaused) => Service.Pause(isPaused);

    public IObservable<AdResult> Banner(AdUnitType unit) => Banner(AdUnits.FetchUnitId(unit));
    public IObservable<AdResult> Interstitial(AdUnitType unit) => Interstitial(AdUnits.FetchUnitId(unit));
    public IObservable<AdResult> Video(AdUnitType unit) => Video(AdUnits.FetchUnitId(unit));

    public IObservable<AdResult> Banner(string placement)
    {
        // The placement and its stream must be in place before loading, because Push looks both up
        // when the event arrives.
        var results = Begin(bannerUnitId = placement);
        Service.LoadBanner(placement);
        return results;
    }

    public IObservable<AdResult> Interstitial(string placement)
    {
        var results = Begin(interstitialUnitId = placement);
        // Set before loading: if the service answered at once, a limit set afterwards would
        // outlive that answer and report an error.
        LimitInterstitial();
        Service.LoadInterstitial();
        return results;
    }

    public IObservable<AdResult> Video(string placement)
    {
        var results = Begin(videoUnitId = placement);
        // A reward from an earlier video must not count for this one.
        adsWatched = false;
        StopVideoLoop();
        if (Service.IsRewardedVideoAvailable)
        {
            // Nobody listens yet, but the stream replays this result to its first subscriber.
            Push(AdType.Video, AdResultType.Load);
            return results;
        }
        // Asks each second, up to twelve, until Handle takes a Load, the time runs out or another
        // video is requested.
        videoLoop.Disposable = new CompositeDisposable(
            Timers.Every(LoopDelay, () =>
            {
                if (Service.IsRewardedVideoAvailable) Push(AdType.Video, AdResultType.Load);
            }),
            Timers.After(LoopReset, () =>
            {
                // Stops first, since a listener may answer the error with a new request, whose
                // search a later stop would end.
                StopVideoLoop();
                Push(AdType.Video, AdResultType.Error);
            }));
        return results;
    }

    public Task<AdResult> BannerAsync(AdUnitType unit) => Follow(unit, Banner(unit));
    public Task<AdResult> InterstitialAsync(AdUnitType unit) => Follow(unit, Interstitial(unit));
    public Task<AdResult> VideoAsync(AdUnitType unit) => Follow(unit, Video(unit));

    /// <summary>Returns the "No Ads" text, and logs the cause, which the player is not told.</summary>
    public static string Explain(Exception cause)
    {
        Log.Warning(cause, "An advert brought no reward");
        return GetString("No Ads");
    }

    /// <summary>Shows the "No Ads" popup. Completes when it closes, and fails when no scene can show it.</summary>
    public async Task RenderError(Exception cause)
    {
        var text = Explain(cause);
        var scene = SharedUiPresenterBehaviour.VisibleType;
        if (!SharedUiPresenterBehaviour.ShowsPopups(scene)) throw new InvalidOperationException("can't show");
        // Awaiting a sequence that ends without a value throws, so DefaultIfEmpty lets a popup
        // close without an answer.
        await PopupObservable.ShowError(scene, GetString("Error").ToUpper(), text, outSideTapClose: true).DefaultIfEmpty();
    }

    internal void Show(AdType type, string placement)
    {
        switch (type)
        {
            case AdType.Banner: Service.DisplayBanner(); break;
            case AdType.Interstitial:
                // The Load result has cleared the limit, so showing gets twelve seconds of its
                // own. The Present result clears it again, which leaves the viewing time
                // unlimited.
                LimitInterstitial();
                Service.ShowInterstitial(placement);
                break;
            case AdType.Video: Service.ShowRewardedVideo(placement); break;
        }
    }

    /// <summary>Keeps the last result, for an advert may be ready before the request returns.</summary>
    ReplaySubject<AdResult> Begin(string placement)
    {
        var results = new ReplaySubject<AdResult>(1);
        subjectsBuffer[placement] = results;
        return results;
    }

    Task<AdResult> Follow(AdUnitType unit, IObservable<AdResult> results)
    {
        var end = new TaskCompletionSource<AdResult>();
        // A replayed result can end the task before Listen returns. Disposed that early, this
        // disposes the subscription as soon as it is assigned.
        var listening = new SingleAssignmentDisposable();
        listening.Disposable = results.Listen(result =>
        {
            // Completing a TaskCompletionSource twice throws, so results after the end are
            // ignored.
            if (!end.Task.IsCompleted) Handle(unit, result, end);
            if (end.Task.IsCompleted) listening.Dispose();
        });
        return end.Task;
    }

    void Handle(AdUnitType unit, AdResult result, TaskCompletionSource<AdResult> end)
    {
        void Tell(string name) => AnalyticsWrapper.Event(name, ("type", "unit_" + unit), AnalyticsWrapper.Default);

        void Fail(string name)
        {
            Tell(name);
            Log.Warning("The advert {Placement} brought no reward: {Result}", result.UnitId, result.ResultType);
            end.SetException(new InvalidOperationException(result.UnitId));
        }

        // Present matches no case and leaves the task waiting for a Close or an Error.
        switch (result.ResultType)
        {
            case AdResultType.Error:
                Fail(Analytics.Ads.Error);
                break;
            case AdResultType.Load:
                Tell(Analytics.Ads.Present);
                // Without this, the next tick would push Load again and show the video a second
                // time.
                if (result.AdType == AdType.Video) StopVideoLoop();
                result.Present();
                // OnHappened has no closing event for banners, so a banner's task ends once it is
                // displayed.
                if (result.AdType == AdType.Banner) end.SetResult(result);
                break;
            case AdResultType.Close when adsWatched:
                Tell(Analytics.Ads.Watched);
                AnalyticsWrapper.Event(Special.EventType.AdImpression);
                end.SetResult(result);
                break;
            case AdResultType.Close:
                Fail(Analytics.Ads.Closed);
                break;
        }
    }

    void OnHappened(AdvertEvent what)
    {
        switch (what)
        {
            case AdvertEvent.BannerLoaded: Push(AdType.Banner, AdResultType.Load); break;
            case AdvertEvent.BannerLoadFailed: Push(AdType.Banner, AdResultType.Error); break;
            case AdvertEvent.InterstitialReady: Push(AdType.Interstitial, AdResultType.Load); break;
            case AdvertEvent.InterstitialLoadFailed or AdvertEvent.InterstitialShowFailed:
                Push(AdType.Interstitial, AdResultType.Error);
                break;
            case AdvertEvent.InterstitialShown: Push(AdType.Interstitial, AdResultType.Present); break;
            case AdvertEvent.InterstitialClosed: Push(AdType.Interstitial, AdResultType.Close); break;
            case AdvertEvent.VideoOpened: Push(AdType.Video, AdResultType.Present); break;
            case AdvertEvent.VideoClosed: Push(AdType.Video, AdResultType.Close); break;
            case AdvertEvent.VideoShowFailed: Push(AdType.Video, AdResultType.Error); break;
            // Pushes nothing: the task ends only at the Close that follows, when the player is
            // back.
            case AdvertEvent.VideoRewarded: adsWatched = true; break;
            case AdvertEvent.InterstitialClicked or AdvertEvent.VideoClicked: AnalyticsWrapper.Event(Special.EventType.AdClick); break;
        }
    }

    void Push(AdType type, AdResultType result)
    {
        // Something came: a limit runs again only from the next step on.
        if (type == AdType.Interstitial) interstitialLimit.Disposable = null;
        var placement = type switch { AdType.Banner => bannerUnitId, AdType.Interstitial => interstitialUnitId, _ => videoUnitId };
        if (subjectsBuffer.TryGetValue(placement, out var results)) results.OnNext(new(type, result, placement));
    }

    /// <summary>The end of a battle waits for its advert: a service that keeps silent must not hold the player there.</summary>
    void LimitInterstitial() =>
        interstitialLimit.Disposable = Timers.After(LoopReset, () => Push(AdType.Interstitial, AdResultType.Error));

    /// <summary>
    /// Ends the asking and its time limit together, as both sit in one CompositeDisposable.
    /// </summary>
    void StopVideoLoop() => videoLoop.Disposable = null;
}

namespace Game.Backend;

/// <summary>
/// The desktop stand-in for the advert service. Its adverts can be watched to the end or closed early; nothing real is shown or paid.
/// </summary>
public sealed class LocalAdverts : IAdverts
{
    bool isPaused;

    public event Action<AdvertEvent>? Happened;

    /// <summary>An advert has begun and is to be shown.</summary>
    public event Action<LocalAdvert>? Began;

    public bool IsRewardedVideoAvailable { get; set; } = true;

    public LocalAdvert? Running { get; private set; }

    /// <summary>The place whose banner is shown.</summary>
    public string? Banner { get; private set; }

    public void Start(string appKey) { }

    public void TrackNetworkState(bool track) { }

    public void Pause(bool pause)
    {
        isPaused = pause;
        if (Running != null) Running.IsPaused = pause;
    }

    public void LoadBanner(string placement)
    {
        Banner = placement;
        Happened?.Invoke(AdvertEvent.BannerLoaded);
    }

    public void DisplayBanner() { }

    public void LoadInterstitial() => Happened?.Invoke(AdvertEvent.InterstitialReady);

    public void ShowInterstitial(string placement) => Show(placement, hasReward: false);

    public void ShowRewardedVideo(string placement) => Show(placement, hasReward: true);

    void Show(string placement, bool hasReward)
    {
        if (Running != null)
        {
            Happened?.Invoke(hasReward ? AdvertEvent.VideoShowFailed : AdvertEvent.InterstitialShowFailed);
            return;
        }
        Running = new(placement, hasReward) { IsPaused = isPaused };
        Running.Watched += () =>
        {
            if (hasReward) Happened?.Invoke(AdvertEvent.VideoRewarded);
        };
        Running.Closed += () =>
        {
            Running = null;
            Happened?.Invoke(hasReward ? AdvertEvent.VideoClosed : AdvertEvent.InterstitialClosed);
        };
        Began?.Invoke(Running);
        Happened?.Invoke(hasReward ? AdvertEvent.VideoOpened : AdvertEvent.InterstitialShown);
    }
}

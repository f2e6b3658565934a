namespace Game.Backend;

/// <summary>The events that the advert service raises.</summary>
public enum AdvertEvent
{
    BannerLoaded, BannerLoadFailed,
    InterstitialReady, InterstitialLoadFailed, InterstitialShown, InterstitialShowFailed, InterstitialClicked, InterstitialClosed,
    VideoAvailabilityChanged, VideoOpened, VideoShowFailed, VideoClicked, VideoRewarded, VideoClosed,
}

/// <summary>A service that shows adverts.</summary>
public interface IAdverts
{
    event Action<AdvertEvent>? Happened;

    bool IsRewardedVideoAvailable { get; }

    void Start(string appKey);
    void TrackNetworkState(bool track);
    void Pause(bool isPaused);

    /// <summary>At the bottom of the screen.</summary>
    void LoadBanner(string placement);
    void DisplayBanner();
    void LoadInterstitial();
    void ShowInterstitial(string placement);
    void ShowRewardedVideo(string placement);
}

namespace Game.Backend;

public enum AdType { Banner, Interstitial, Video }

public enum AdResultType { Close, Load, Present, Error, Watched }

/// <summary>One event in the life of a requested advert.</summary>
public class AdResult(AdType adType, AdResultType resultType, string unitId)
{
    public AdType AdType { get; } = adType;
    public AdResultType ResultType { get; } = resultType;

    /// <summary>The placement.</summary>
    public string UnitId { get; } = unitId;

    /// <summary>Shows an advert that has been loaded.</summary>
    public void Present()
    {
        if (ResultType == AdResultType.Load) AdsWrapper.Instance.Show(AdType, UnitId);
    }
}

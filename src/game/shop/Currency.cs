using Game.Backend;

namespace Game.Shop;

public enum Currency { None, Hard, Real, Pass, Soft, Free, Ads, Corn }

public static class CurrencyAmounts
{
    /// <summary>A stored amount as labels show it: money and gold are multiplied.</summary>
    public static long Shown(this Currency currency, long amount) => amount * currency switch
    {
        Currency.Soft => Remotes.Instance.SoftVisualMultiplier,
        Currency.Hard => Remotes.Instance.HardVisualMultiplier,
        _ => 1,
    };
}

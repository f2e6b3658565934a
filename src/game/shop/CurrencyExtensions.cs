using System.Globalization;
using Game.Backend;

namespace Game.Shop;

public static class CurrencyExtensions
{
    static readonly Dictionary<string, Currency> byWireName = new()
    {
        ["hard"] = Currency.Hard, ["real"] = Currency.Real, ["pass"] = Currency.Pass, ["soft"] = Currency.Soft,
        ["free"] = Currency.Free, ["ads"] = Currency.Ads, ["corn"] = Currency.Corn,
    };

    /// <summary>The currency of a wire name. An unknown name throws.</summary>
    public static Currency GetCurrencyFromString(string? name) => byWireName[name ?? ""];

    /// <summary>A stored amount as labels show it: money and gold are multiplied.</summary>
    public static long Shown(this Currency currency, long amount) => amount * currency switch
    {
        Currency.Soft => Remotes.Instance.SoftVisualMultiplier,
        Currency.Hard => Remotes.Instance.HardVisualMultiplier,
        _ => 1,
    };

    /// <summary>A price as a cell shows it. The caller applies the display multiplier.</summary>
    public static string GetPriceLabel(this Currency currency, float price) => currency switch
    {
        Currency.Pass => "",
        Currency.Real => $"${price:0.00}",
        Currency.Hard => $"{price:N0} ",
        _ => price.ToString(CultureInfo.InvariantCulture),
    };
}

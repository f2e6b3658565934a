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

    /// <summary>A stored amount on the scale that the player sees: money and gold are multiplied.</summary>
    public static long Shown(this Currency currency, long amount) => amount * currency switch
    {
        Currency.Soft => Remotes.Instance.SoftVisualMultiplier,
        Currency.Hard => Remotes.Instance.HardVisualMultiplier,
        _ => 1,
    };

    /// <summary>The text of a stored amount. A number that counts up is formatted from <see cref="Shown"/> instead.</summary>
    public static string AmountText(this Currency currency, long amount) => Strings.GetFormatedNumber(currency.Shown(amount));
}

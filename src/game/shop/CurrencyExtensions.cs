namespace Game.Shop;

public static class CurrencyExtensions
{
    static readonly Dictionary<string, Currency> byWireName = new()
    {
        ["soft"] = Currency.Soft, ["hard"] = Currency.Hard, ["corn"] = Currency.Corn, // PENDING: the other names
    };

    /// <summary>The currency of a wire name. An unknown name throws.</summary>
    public static Currency GetCurrencyFromString(string? name) => byWireName[name ?? ""];
}

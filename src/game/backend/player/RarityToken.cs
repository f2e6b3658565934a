namespace Game.Backend;

public enum RarityToken { Medkit, Frame, Common, Uncommon, Rare, Legendary }

public static class RarityTokenExtensions
{
    static readonly Dictionary<string, RarityToken> byText =
        Enum.GetValues<RarityToken>().ToDictionary(r => r.ToString().ToLowerInvariant());

    /// <summary>Exact texts only; anything else is an error of the definitions.</summary>
    public static RarityToken GetRarityItemFromString(string text) => byText[text];

    public static string GetKeyString(this RarityToken rarity) => byText.First(entry => entry.Value == rarity).Key;

    /// <summary>The rank by which bots choose guns. Legendary guns rank lowest, so a bot that finds one keeps its current gun.</summary>
    public static int GetLevel(this RarityToken rarity) => rarity switch
    {
        RarityToken.Common => 1,
        RarityToken.Uncommon => 2,
        RarityToken.Rare => 3,
        _ => 0,
    };
}

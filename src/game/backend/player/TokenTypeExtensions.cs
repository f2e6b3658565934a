using Game.Content;

namespace Game.Backend;

/// <summary>Converts between weapon models and their ids, which prefix the ids of all their cards and items.</summary>
public static class TokenTypeExtensions
{
    public const int IdTokenLength = 4;

    // The order is the one in which the cards of models that a player does not own are shown.
    static readonly string[] ids =
    [
        "1001", "1007", "1006", "1014", "1004", "1010", "1016", "1002", "1013", "1012", "1008", "1017", "1011", "1005", "1015",
        "1003", "1009", "1018", "1019", "1020", "1021", "1022", "1023", "1024", "1025", "1026", "1027", "1028", "1029", "1030",
    ];

    /// <summary>The model whose id a card's or an item's id begins with; none for no text.</summary>
    public static TokenType GetCardTypeFromString(string? id)
    {
        if (string.IsNullOrEmpty(id)) return TokenType.None;
        var model = id[..IdTokenLength];
        return ids.Contains(model) ? TypeOf(model) : throw new KeyNotFoundException($"There is no weapon model \"{model}\".");
    }

    /// <summary>The model of an id that may be damaged or out of date; none when it names no model.</summary>
    public static TokenType FindCardType(string? id) =>
        id?.Length >= IdTokenLength && id[..IdTokenLength] is var model && ids.Contains(model) ? TypeOf(model) : TokenType.None;

    /// <summary>The id of its first level's card and item.</summary>
    public static string GetRootId(this TokenType type) => ids.First(id => TypeOf(id) == type) + "01";

    /// <summary>What players call it, in their language.</summary>
    public static string GetLocalizationName(this TokenType type) =>
        GetString(type == TokenType.None ? "Empty slot" : GunModels.All[(int)type - 1].Name);

    public static WeaponTypes GetWeaponType(this TokenType type) =>
        GunModels.All.ElementAtOrDefault((int)type - 1)?.Kind ?? WeaponTypes.All;

    /// <summary>The basic card of every model.</summary>
    public static List<Blueprint> GetAllRootBlueprints() => [.. ids.Select(id => Blueprint.GetUnAvalibleCard(id + "00"))];

    static TokenType TypeOf(string id) => (TokenType)(int.Parse(id) - 1000);
}

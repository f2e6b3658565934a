namespace Game.Loadout;

/// <summary>The six parts of an outfit.</summary>
public enum SkinType { None, Head, Body, Legs, Spray, Backpack, Suit }

/// <summary>The lower-case words by which records and resource paths name a <see cref="SkinType"/>.</summary>
public static class SkinTypeExtensions
{
    /// <summary>The name of an outfit part that is not worn.</summary>
    public const string Empty = "Empty";

    public const string HeadType = "head", BodyType = "body", LegsType = "legs";
    public const string SprayType = "spray", BackpackType = "backpack", SuitType = "suit";

    static readonly (SkinType Type, string Word)[] types =
    [
        (SkinType.Head, HeadType), (SkinType.Body, BodyType), (SkinType.Legs, LegsType),
        (SkinType.Spray, SprayType), (SkinType.Backpack, BackpackType), (SkinType.Suit, SuitType),
    ];

    /// <summary>Returns null for <see cref="SkinType.None"/>.</summary>
    public static string? GetName(this SkinType type) => Array.Find(types, entry => entry.Type == type).Word;

    /// <summary>The first type whose word occurs in the name, in any letter case.</summary>
    public static SkinType GetTypeByName(string name) =>
        Array.Find(types, entry => name.Contains(entry.Word, StringComparison.OrdinalIgnoreCase)).Type;
}

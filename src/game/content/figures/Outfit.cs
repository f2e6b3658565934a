namespace Game.Content;

/// <summary>
/// What a player wears, by the names of the pieces. A suit takes the place of body and legs, and perhaps of the head. A name
/// that nobody knows stands for the first piece of its kind.
/// </summary>
public sealed record Outfit(string? Head, string? Face = null, string? Body = null, string? Legs = null, string? Backpack = null,
    string? Suit = null, bool SuitShowsHead = true)
{
    /// <summary>The first piece of each kind: what a new player wears.</summary>
    public static readonly Outfit Default = new(null, Backpack: "");
}

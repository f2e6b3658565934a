namespace Game.I18n.Lookup;

/// <summary>
/// Every text that the player sees goes through here, in English. The class has a namespace of its own because a type of
/// this name in sight would forbid the language's discards; <see cref="GetString"/> is in sight everywhere.
/// </summary>
public static class _
{
    /// <summary>The text in the player's language, or as it stands where it has no translation.</summary>
    public static string GetString(string text) => Messages.UnsafeInstance().Catalog.GetString(text);
}

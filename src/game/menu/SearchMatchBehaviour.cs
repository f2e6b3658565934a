namespace Game.Menu;

/// <summary>Leads from a tap on a play button to a loaded battle.</summary>
public sealed class SearchMatchBehaviour : Component // PENDING
{
    static SearchMatchBehaviour() => GameLoop.ResetParts += () => RestartMatchEnabled = false;

    /// <summary>Set by the end-of-match screen: the menu starts the next match as soon as it is back.</summary>
    public static bool RestartMatchEnabled { get; set; }
}

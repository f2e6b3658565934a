using Game.Battle.Core;

namespace Game.Menu;

/// <summary>A running search.</summary>
/// <param name="MatchId">Null until the backend has assigned a match.</param>
/// <param name="Settings">The game's definitions as they were when the search began.</param>
public sealed record FindingMatchResult(string? MatchId, SettingsDef? Settings);

/// <summary>The product of a successful search.</summary>
public sealed record HiveMatchResult(SettingsDef? Settings, EntireHive EntireHive);

public enum SearchState
{
    None = 0,

    /// <summary>A search without a match id.</summary>
    SearchMatch = 1,

    /// <summary>A search that waits for its match to become ready.</summary>
    WaitMatch = 2,
}

/// <summary>The answer to leaving the queue.</summary>
public enum CancelState { None = 0, Canceled = 1, CanNotCancel = 2 }

/// <summary>The search was left, or is no longer the current one.</summary>
public sealed class MatchCancelExpection : Exception;

/// <summary>The backend assigned no match, or the match did not become ready in time.</summary>
public sealed class MatchNotFoundException : Exception;

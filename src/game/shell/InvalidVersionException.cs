namespace Game.Shell;

/// <summary>This version of the game is too old for the backend or for the saved data.</summary>
public sealed class InvalidVersionException : Exception;

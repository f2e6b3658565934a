namespace Game.Shell;

/// <summary>The backend does not let this version play any more.</summary>
public sealed class InvalidVersionException : Exception;

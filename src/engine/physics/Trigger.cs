namespace GameEngine;

public enum TriggerKind { Enter, Stay, Leave }

/// <summary>A body came into a volume, is in it, or left it.</summary>
public readonly record struct Trigger(TriggerKind Kind, Volume Volume);

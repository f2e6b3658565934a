namespace GameEngine;

public enum TriggerKind { Enter, Stay, Leave }

/// <summary>A trigger event: a body entered a volume, stays in it, or left it.</summary>
public readonly record struct Trigger(TriggerKind Kind, Volume Volume);

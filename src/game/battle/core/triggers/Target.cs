namespace Game.Battle.Core;

/// <param name="At">When the target was first detected, in Unix ms.</param>
public readonly record struct Target(byte Identity, long At);

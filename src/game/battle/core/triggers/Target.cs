namespace Game.Battle.Core;

/// <param name="At">When it was first seen, in Unix ms.</param>
public readonly record struct Target(byte Identity, long At);

namespace GameEngine;

/// <summary>The time that background loading may take of each frame, in ms.</summary>
public enum LoadingPriority { Low = 3, BelowNormal = 8, High = 16 }

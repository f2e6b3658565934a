namespace GameEngine;

/// <summary>What loading in the background may take of each frame, in ms.</summary>
public enum LoadingPriority { Low = 3, BelowNormal = 8, High = 16 }

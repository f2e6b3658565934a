namespace Game.Util;

/// <summary>The engine's quality levels bear the same names.</summary>
public enum GraphicsQualityType { Fast, Normal, Improved }

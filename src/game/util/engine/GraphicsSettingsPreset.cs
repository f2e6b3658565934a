namespace Game.Util;

/// <summary>How the world is drawn in one quality.</summary>
public sealed record GraphicsSettingsPreset(GraphicsQualityType QualityType, RenderSettings Asset);

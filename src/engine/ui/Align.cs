namespace GameEngine;

/// <summary>Where something stands within the room it has; the start is left or at the top.</summary>
public enum Align { Start, Middle, End }

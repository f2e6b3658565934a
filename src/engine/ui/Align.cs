namespace GameEngine;

/// <summary>An alignment within the available space. The start is the left or the top.</summary>
public enum Align { Start, Middle, End }

namespace GameEngine;

/// <summary>An alignment within the available space. The start is the left or upper side.</summary>
public enum Align { Start, Middle, End }

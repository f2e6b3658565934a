namespace GameEngine;

/// <summary>From left to right.</summary>
public class Row(string name = "") : Line(name, isRow: true);

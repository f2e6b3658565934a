namespace GameEngine;

/// <summary>From top to bottom.</summary>
public class Column(string name = "") : Line(name, isRow: false);

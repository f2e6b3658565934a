namespace GameEngine;

/// <summary>Lays out its children from top to bottom.</summary>
public class Column(string name = "") : Line(name, isRow: false);

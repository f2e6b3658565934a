namespace GameEngine;

/// <summary>From topto bottom.</summary>
public class Column(string name = "") : Line(name, isRow: false);

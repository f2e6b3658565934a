namespace GameEngine;

/// <summary>Lays out its children from left to right.</summary>
public class Row(string name = "") : Line(name, isRow: true);

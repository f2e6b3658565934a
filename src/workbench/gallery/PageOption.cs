namespace Workbench.Gallery;

/// <summary>A command-line option of a gallery page, such as `--map coliseum`.</summary>
/// <param name="Set">Takes the value; throws <see cref="FormatException"/> or <see cref="ArgumentException"/> for a bad one.</param>
public sealed record PageOption(string Name, string Value, string About, Action<string> Set);

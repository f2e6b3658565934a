namespace LocalBackend.Definitions;

/// <summary>A figure or a name in the definition files that cannot be.</summary>
public sealed class DefinitionException(string file, string entry, string reason)
    : Exception($"definitions/{file}, {entry}: {reason}");

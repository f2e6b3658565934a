namespace LocalBackend.Definitions;

/// <summary>An invalid value or reference in the definition files.</summary>
public sealed class DefinitionException(string file, string entry, string reason)
    : Exception($"definitions/{file}, {entry}: {reason}");

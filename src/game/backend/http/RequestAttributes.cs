namespace Game.Backend;

/// <summary>The base URL of a request class that does not go to the game's own backend.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RootAttribute(string url) : Attribute
{
    public string Url { get; } = url;
}

/// <summary>A request's path below its root. The request fills in each "{name}".</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class PathAttribute(string pattern) : Attribute
{
    public string Pattern { get; } = pattern;
}

/// <summary>Documents a request's reply type. The caller still names the type that it decodes.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class EmitsAttribute(Type type) : Attribute
{
    public Type Type { get; } = type;
}

namespace Game.Backend;

/// <summary>The service that a class of requests goes to, when it is not the game's own.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RootAttribute(string url) : Attribute
{
    public string Url { get; } = url;
}

/// <summary>Where below the root it goes. A "{name}" is filled by the request.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class PathAttribute(string pattern) : Attribute
{
    public string Pattern { get; } = pattern;
}

/// <summary>What the reply holds, for those who read the class: whoever sends a request says himself what he decodes.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class EmitsAttribute(Type type) : Attribute
{
    public Type Type { get; } = type;
}

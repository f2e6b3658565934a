using System.Reflection;

namespace GameEngine;

/// <summary>What comes with the program, found by its name.</summary>
public static class Assets
{
    static readonly HashSet<Assembly> assemblies = [];
    static readonly Dictionary<string, object> added = [];

    static Assets() => GameLoop.ResetParts += added.Clear;

    /// <summary>Finds from now on what is embedded in an assembly, as bytes.</summary>
    public static void AddFrom(Assembly assembly) => assemblies.Add(assembly);

    /// <summary>Adds one, before all that are embedded.</summary>
    public static void Add(string path, object resource) => added[path] = resource;

    /// <summary>Nothing when there is none.</summary>
    public static object? Load(string path)
    {
        if (added.TryGetValue(path, out var resource)) return resource;
        foreach (var assembly in assemblies)
        {
            using var stream = assembly.GetManifestResourceStream(path);
            if (stream == null) continue;
            var bytes = new byte[stream.Length];
            stream.ReadExactly(bytes);
            return bytes;
        }
        return null;
    }
}

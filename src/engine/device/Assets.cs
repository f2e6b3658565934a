using System.Collections.Concurrent;
using System.Reflection;

namespace GameEngine;

/// <summary>Resources shipped with the program, loaded by name. Thread-safe.</summary>
public static class Assets
{
    static readonly ConcurrentDictionary<Assembly, bool> assemblies = [];
    static readonly ConcurrentDictionary<string, Func<string, object?>> makers = [];
    static readonly ConcurrentDictionary<string, object> added = [];

    static Assets() => GameLoop.ResetParts += added.Clear;

    /// <summary>Finds from now on what is embedded in an assembly, as bytes.</summary>
    public static void AddFrom(Assembly assembly) => assemblies[assembly] = true;

    /// <summary>Registers a loader for all names in a folder. It returns null for a name that it does not know.</summary>
    public static void AddFrom(string folder, Func<string, object?> make) => makers[folder + "/"] = make;

    /// <summary>Adds one, before all that are embedded.</summary>
    public static void Add(string path, object resource) => added[path] = resource;

    /// <summary>Returns the resource, or null when there is none.</summary>
    public static object? Load(string path)
    {
        if (added.TryGetValue(path, out var resource)) return resource;
        foreach (var (folder, make) in makers)
            if (path.StartsWith(folder, StringComparison.Ordinal)) return make(path[folder.Length..]);
        foreach (var assembly in assemblies.Keys)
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

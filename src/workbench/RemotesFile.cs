using Game.Backend;
using GameEngine;

namespace Workbench;

/// <summary>The data folder's overrides of the remote configuration. The game reads them at its next fetch.</summary>
public static class RemotesFile
{
    public static void Set(string key, string value)
    {
        var file = Path.Join(DataFolder.Path, "remotes.json");
        var values = File.Exists(file) ? Json.FromJson<Dictionary<string, string>>(File.ReadAllBytes(file))! : [];
        values[key] = value;
        File.WriteAllText(file, Json.AsJsonString(values));
    }
}

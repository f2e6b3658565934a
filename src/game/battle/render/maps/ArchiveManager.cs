namespace Game.Battle.Render;

/// <summary>A packed chunk. Unpacking runs on a worker and builds the meshes; what it returns puts them into a scene.</summary>
public delegate Action<SceneObject> ChunkArchive();

/// <summary>Unpacks the archives of a map's chunks, each once, and opens their scenes.</summary>
public sealed class ArchiveManager(IReadOnlyDictionary<string, ChunkArchive> archives) : IDisposable
{
    readonly Dictionary<string, Task<Action<SceneObject>>> loaded = [];

    /// <summary>The names of all archives.</summary>
    public IEnumerable<string> Manifest => archives.Keys;

    public Task<Action<SceneObject>> LoadArchive(string name)
    {
        if (!loaded.TryGetValue(name, out var archive)) loaded[name] = archive = Task.Run(archives[name].Invoke);
        return archive;
    }

    /// <summary>Adds the scene of an archive to the open scenes.</summary>
    public Task LoadScene(string archiveName, string sceneName) => Scenes.LoadAsync(sceneName, build: root => Fill(root, archiveName));

    public void Dispose() => loaded.Clear();

    IEnumerable<float> Fill(SceneObject root, string archiveName)
    {
        var archive = LoadArchive(archiveName);
        while (!Scenes.WaitBriefly(archive)) yield return 0;
        archive.GetAwaiter().GetResult()(root);
    }
}

using GameEngine;

namespace Tests;

/// <summary>A killed program leaves its data folder as it is at that moment. So each copy of it is a kill to restart from.</summary>
sealed class KilledGames : IDisposable
{
    readonly DirectoryInfo copies = Directory.CreateTempSubdirectory("killed-");

    public void Save(string moment)
    {
        foreach (var file in Directory.GetFiles(DataFolder.Path, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Join(copies.FullName, moment, Path.GetRelativePath(DataFolder.Path, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    /// <summary>Resets the engine, and gives it the folder of that moment.</summary>
    public void Restart(string moment, DateTime now)
    {
        GameLoop.Reset(now);
        DataFolder.Use(Path.Join(copies.FullName, moment));
    }

    public void Dispose() => copies.Delete(recursive: true);
}

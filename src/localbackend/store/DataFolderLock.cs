namespace LocalBackend.Store;

/// <summary>Held by the one program that uses a data folder, until it ends, however it ends.</summary>
sealed class DataFolderLock : IDisposable
{
    readonly FileStream held;

    public DataFolderLock(string folder)
    {
        try { held = new FileStream(Path.Combine(folder, "in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
        catch (IOException) { throw new DataFolderInUseException(folder); }
    }

    public void Dispose() => held.Dispose();
}

public sealed class DataFolderInUseException(string folder)
    : Exception($"The game is running already: another program uses {folder}.");

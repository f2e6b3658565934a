/*
 * Keeps each reply as a raw file in one folder, named by the SHA-256 of its key, so that a URL of
 * any length and with any characters gives a valid file name. Lookups go by the file's existence
 * alone: nothing here drops an entry by age, so callers must use Expire, for one key or for the
 * whole folder.
 */
namespace Game.Backend;

/// <summary>A cache of replies on the device, with one file per URL.</summary>
public static class LocalCache
{
    const int BufferSize = 4096;

    static string Folder => Path.Join(DataFolder.Path, "LocalCache");

    public static bool Exists(string key) => File.Exists(FileOf(key));

    public static async Task<byte[]?> GetAsync(string key) => Exists(key) ? await ReadAsync(FileOf(key)) : null;

    /// <summary>Returns the file's name, or null when there was nothing to store.</summary>
    public static async Task<string?> SetAsync(string key, byte[]? bytes)
    {
        if (bytes is not { Length: > 0 }) return null;
        // Comes first, because File.Delete throws when the folder is missing.
        Directory.CreateDirectory(Folder);
        var file = FileOf(key);
        File.Delete(file);
        await WriteAsync(file, bytes);
        return Path.GetFileName(file);
    }

    public static void Expire(string key) => InputOutput.Reset(FileOf(key), isDirectory: false);

    public static void Expire() => InputOutput.Reset(Folder, isDirectory: true);

    public static async Task<byte[]> ReadAsync(string path)
    {
        // Lets other readers in meanwhile but no writer, while WriteAsync shuts out both.
        await using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read, BufferSize, useAsync: true);
        var bytes = new byte[file.Length];
        await file.ReadExactlyAsync(bytes);
        return bytes;
    }

    public static async Task WriteAsync(string path, byte[] bytes)
    {
        await using var file = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.None, BufferSize, useAsync: true);
        await file.WriteAsync(bytes);
    }

    static string FileOf(string key) => Path.Join(Folder, RichCrypto.Sha256(key));
}

/*
 * Copies streams and prepares files and folders on disk. ToArray gathers a stream through CopyTo
 * into memory, so the whole content must fit there.
 */
namespace Game.Util;

public static class InputOutput
{
    public const int InternalBufferSize = 16384;

    /// <summary>
    /// Copies from the source's current position and leaves both streams open for the caller to
    /// close.
    /// </summary>
    public static void CopyTo(Stream source, Stream target, int bufferSize = InternalBufferSize) => source.CopyTo(target, bufferSize);

    public static byte[] ToArray(Stream stream, int bufferSize = InternalBufferSize)
    {
        using var bytes = new MemoryStream();
        CopyTo(stream, bytes, bufferSize);
        return bytes.ToArray();
    }

    /// <summary>Leaves an empty folder, or no file.</summary>
    public static void Reset(string path, bool isDirectory)
    {
        if (!isDirectory)
        {
            if (File.Exists(path)) File.Delete(path);
            return;
        }
        // Deleting the folder with all it holds and creating it anew is what empties it.
        if (Directory.Exists(path)) Directory.Delete(path, recursive: true);
        Directory.CreateDirectory(path);
    }

    /// <summary>
    /// Creates missing parent folders too, and does nothing when the folder exists.
    /// </summary>
    public static void Ensure(string path) => Directory.CreateDirectory(path);
}

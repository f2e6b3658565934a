namespace GameEngine;

/// <summary>Files that are there whole or not at all, whenever the program is killed, and that only their owner can read.</summary>
public static class AtomicFile
{
    /// <summary>Writes beside, then renames. On wish it also waits until the disk has it, for the day the power fails.</summary>
    public static void Write(string path, ReadOnlySpan<byte> bytes, bool untilOnDisk = false)
    {
        var beside = path + ".new";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, BufferSize = 0 };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var file = new FileStream(beside, options))
        {
            file.Write(bytes);
            if (untilOnDisk) file.Flush(flushToDisk: true);
        }
        File.Move(beside, path, overwrite: true);
    }

    /// <summary>Moves a file that cannot be used out of the way, never over an earlier one.</summary>
    public static string SetAside(string path)
    {
        var aside = path + ".damaged";
        for (var n = 2; File.Exists(aside); n++) aside = $"{path}.damaged{n}";
        File.Move(path, aside);
        return aside;
    }
}

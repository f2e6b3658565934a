namespace GameEngine;

/// <summary>Writes files atomically, so that a killed process never leaves half of one. They are readable by their owner only.</summary>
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

    /// <summary>Renames an unusable file without overwriting an earlier one, and returns its new path.</summary>
    public static string SetAside(string path)
    {
        var aside = path + ".damaged";
        for (var n = 2; File.Exists(aside); n++) aside = $"{path}.damaged{n}";
        File.Move(path, aside);
        return aside;
    }
}

namespace GameEngine;

/// <summary>
/// The owner-only folder for everything that persists between runs. Until one is chosen it is a temporary folder, deleted at the next
/// reset or at exit, so tests never touch a player's data.
/// </summary>
public static class DataFolder
{
    const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;

    const int LockedOnLinux = 11, LockedOnMacOs = 35, LockedOnWindows = unchecked((int)0x80070020);

    static string? path;
    static bool isForTheMoment;

    static DataFolder()
    {
        GameLoop.ResetParts += Forget;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Forget();
    }

    /// <summary>The folder; it exists.</summary>
    public static string Path
    {
        get
        {
            if (path != null) return path;
            isForTheMoment = true;
            return path = Directory.CreateTempSubdirectory().FullName;
        }
    }

    /// <summary>
    /// Takes what follows the argument "--data", else what the environment names under PRODUCT_DATA, else the product's
    /// own folder in the user's home.
    /// </summary>
    public static void Choose(string product, IReadOnlyList<string> arguments)
    {
        var at = arguments.ToList().IndexOf("--data");
        var wanted = at < 0 ? Environment.GetEnvironmentVariable($"{product.ToUpperInvariant()}_DATA")
            : at + 1 < arguments.Count ? arguments[at + 1]
            : throw new ArgumentException("\"--data\" wants a folder behind it.");
        Use(string.IsNullOrEmpty(wanted) ? System.IO.Path.Join(Home(), product.ToLowerInvariant()) : wanted);
    }

    public static void Use(string folder)
    {
        Forget();
        path = System.IO.Path.GetFullPath(folder);
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(path);
        else Directory.CreateDirectory(path, OwnerOnly);
    }

    /// <summary>
    /// Locks the folder against other processes until the handle is disposed or this process ends. Returns null when another process
    /// holds the lock.
    /// </summary>
    public static IDisposable? Lock()
    {
        try { return new FileStream(System.IO.Path.Join(Path, "in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
        catch (IOException e) when (e.HResult is LockedOnLinux or LockedOnMacOs or LockedOnWindows) { return null; }
    }

    static string Home() =>
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create);

    static void Forget()
    {
        Preferences.Forget();
        if (isForTheMoment) Directory.Delete(path!, recursive: true);
        isForTheMoment = false;
        path = null;
    }
}

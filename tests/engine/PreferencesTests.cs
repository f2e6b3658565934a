/*
 * Checks that preferences survive a kill, damaged files and failed writes, and how the data folder
 * is chosen and locked. The tests work on the real file in the data folder. StartAgain drops what
 * is in memory, so the next read has to come from disk.
 */
using GameEngine;

namespace Tests.Engine;

public class PreferencesTests : EngineTest
{
    /// <summary>
    /// This name hides the class System.IO.File, which is therefore written out in full below.
    /// </summary>
    static string File => Path.Join(DataFolder.Path, "preferences.json");

    /// <summary>What a killed program leaves behind is what the next one reads: nothing in memory survives.</summary>
    static void StartAgain() => Preferences.Forget();

    [Fact]
    public void Every_write_is_there_after_a_kill()
    {
        foreach (var write in new Action[]
        {
            () => Preferences.SetInt("whole", -7), () => Preferences.SetFloat("fraction", 3),
            () => Preferences.SetFloat("large", 1e30f), () => Preferences.SetText("text", "\"ü\\\n ไทย"),
        })
        {
            write();
            StartAgain(); // each has to be there by itself: a later write takes all others along
        }
        Assert.Equal(-7, Preferences.GetInt("whole"));
        Assert.Equal(3, Preferences.GetFloat("fraction"));
        Assert.Equal(1e30f, Preferences.GetFloat("large"));
        Assert.Equal("\"ü\\\n ไทย", Preferences.GetText("text"));

        Preferences.Delete("text");
        StartAgain();
        Assert.False(Preferences.Has("text"));
    }

    [Fact]
    public void Only_the_owner_reads_them()
    {
        // Unix file modes do not exist on Windows, and asking for one there throws.
        if (OperatingSystem.IsWindows()) return;
        Preferences.SetText("token", "secret");
        Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, System.IO.File.GetUnixFileMode(File));
    }

    [Theory]
    [InlineData("{\"a\": 1"), InlineData(""), InlineData("[1]"), InlineData("{\"a\": null}"), InlineData("{\"a\": 99999999999}")]
    public void A_damaged_file_is_kept_aside(string content)
    {
        // The second round shows that a further damaged file gets a name of its own and does not
        // replace the first.
        for (var time = 0; time < 2; time++)
        {
            System.IO.File.WriteAllText(File, content);
            StartAgain();
            // The damaged content gives no value, so the fallback comes back.
            Assert.Equal(5, Preferences.GetInt("a", 5));
            Preferences.SetInt("a", 2);
        }
        Assert.Equal(content, System.IO.File.ReadAllText(File + ".damaged"));
        Assert.Equal(content, System.IO.File.ReadAllText(File + ".damaged2"));
    }

    [Fact]
    public void A_full_disk_loses_nothing_that_is_still_in_memory()
    {
        // A folder with the name of the file that is written first makes the write fail.
        var folder = Directory.CreateDirectory(File + ".new"); // in the way of every write
        Preferences.SetInt("a", 1);
        Assert.Single(Errors);
        Errors.Clear();
        Assert.Equal(1, Preferences.GetInt("a"));
        folder.Delete();
        // Writing b saves all that is in memory, and so brings a to disk as well.
        Preferences.SetInt("b", 2);
        StartAgain();
        Assert.Equal(1, Preferences.GetInt("a"));
    }

    [Fact]
    public void Only_one_program_uses_a_folder()
    {
        using (var first = DataFolder.Lock())
        {
            Assert.NotNull(first);
            // While the lock is held a second request gets null and does not wait. Leaving the
            // block frees it.
            Assert.Null(DataFolder.Lock());
        }
        using var next = DataFolder.Lock();
        Assert.NotNull(next);
    }

    [Fact]
    public void The_folder_is_chosen_by_argument_then_environment()
    {
        var home = DataFolder.Path;
        var wanted = Path.Join(home, "player two");
        try
        {
            // The variable is named after the program, in capitals and with _DATA behind it.
            Environment.SetEnvironmentVariable("SOMEGAME_DATA", wanted + "/environment");
            DataFolder.Choose("SomeGame", []);
            Assert.Equal(wanted + "/environment", DataFolder.Path);
            // The variable is still set here, so this shows that the argument wins. Arguments it
            // does not know are passed over.
            DataFolder.Choose("SomeGame", ["--other", "--data", wanted]);
            Assert.Equal(wanted, DataFolder.Path);
            Assert.True(Directory.Exists(wanted));
            Assert.Throws<ArgumentException>(() => DataFolder.Choose("SomeGame", ["--data"]));
        }
        finally
        {
            // The variable belongs to the whole process and would reach other tests.
            Environment.SetEnvironmentVariable("SOMEGAME_DATA", null);
            Directory.Delete(home, recursive: true); // it was made anew around the others
        }
    }
}

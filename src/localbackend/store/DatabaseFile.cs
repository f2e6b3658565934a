using GameEngine;
using Microsoft.Data.Sqlite;

namespace LocalBackend.Store;

/// <summary>
/// Opens the players' database and keeps a backup of it. A damaged file is rebuilt from the rows that can still be read, and
/// from the backup for the rest; the damaged file itself is kept beside it.
/// </summary>
static class DatabaseFile
{
    static readonly string[] sqliteSuffixes = ["-wal", "-shm", ""];

    public static Database Open(string file)
    {
        if ((File.Exists(file) || File.Exists(BackupOf(file))) && !IsSound(file)) Rebuild(file);
        var database = new Database(file);
        try
        {
            Schema.Upgrade(database);
            database.Execute("PRAGMA journal_mode = WAL");
            Backup(database, file);
            return database;
        }
        catch
        {
            database.Dispose();
            throw;
        }
    }

    /// <summary>Replaces the backup, unless the database is damaged. A failure is logged and leaves the old backup.</summary>
    public static void Backup(Database database, string file)
    {
        var draft = BackupOf(file) + ".new";
        try
        {
            if (!IsSound(database)) return;
            File.Delete(draft);
            Database.CreateForOwner(draft);
            database.Execute("VACUUM INTO $1", draft);
            File.Move(draft, BackupOf(file), overwrite: true);
        }
        catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException)
        {
            EngineConsole.Warning($"The players could not be backed up: {e.Message}");
        }
    }

    static string BackupOf(string file) => Path.ChangeExtension(file, ".backup.db");

    // The tables come before the first backup: a file that has neither was left by a game that was killed while creating it.
    static bool IsSound(string file)
    {
        using var database = new Database(file);
        return IsSound(database, mayBeEmpty: !File.Exists(BackupOf(file)));
    }

    // SQLite checks its pages' structure, not their content: a zeroed overflow page only shows in the record's JSON.
    static bool IsSound(Database database, bool mayBeEmpty = false)
    {
        try
        {
            if (database.Scalar("PRAGMA integrity_check(1)") is not "ok") return false;
            var tables = Schema.TablesOf(database);
            return tables.Contains("players")
                ? database.Scalar("SELECT 1 FROM players WHERE NOT json_valid(data)") == null
                : mayBeEmpty && tables.Count == 0;
        }
        catch (SqliteException e) when (e.IsDamage())
        {
            return false;
        }
    }

    static void Rebuild(string file)
    {
        var draft = file + ".new";
        foreach (var suffix in sqliteSuffixes) File.Delete(draft + suffix);
        long salvaged, all;
        using (var rebuilt = new Database(draft))
        {
            Schema.Upgrade(rebuilt);
            salvaged = CopyReadableRows(file, rebuilt);
            all = CopyReadableRows(BackupOf(file), rebuilt);
        }
        var aside = "";
        foreach (var suffix in sqliteSuffixes.Where(suffix => File.Exists(file + suffix))) aside = AtomicFile.SetAside(file + suffix);
        File.Move(draft, file);
        EngineConsole.Warning(
            $"The players' database was damaged. Salvaged from it: {salvaged} players; restored from the backup: {all - salvaged}. "
            + $"The damaged file is {aside}");
    }

    /// <summary>Adds the rows that the target lacks, and returns how many players it then has.</summary>
    static long CopyReadableRows(string file, Database target)
    {
        if (File.Exists(file))
        {
            using var source = new Database(file);
            using var transaction = target.BeginTransaction();
            // Reading from both ends finds the rows on either side of a damaged page.
            foreach (var table in Schema.TablesOf(target))
                foreach (var order in new[] { "ASC", "DESC" })
                    CopyUntilDamage(source, target, table, order);
            target.Execute("DELETE FROM players WHERE NOT json_valid(data)");
            transaction.Commit();
        }
        return (long)target.Scalar("SELECT count(*) FROM players")!;
    }

    static void CopyUntilDamage(Database source, Database target, string table, string order)
    {
        try
        {
            source.Execute("PRAGMA writable_schema = ON"); // or SQLite refuses to read anything from a truncated file
            if (!Schema.TablesOf(source).Contains(table)) return;
            foreach (var row in source.Rows($"SELECT * FROM {table} ORDER BY rowid {order}"))
                target.Execute($"INSERT OR IGNORE INTO {table} VALUES ({string.Join(", ", row.Select((_, i) => $"${i + 1}"))})", row);
        }
        catch (SqliteException e) when (e.IsDamage()) { }
    }
}

using Microsoft.Data.Sqlite;

namespace LocalBackend.Store;

/// <summary>A connection to one SQLite file. Statements name their values $1, $2 and so on.</summary>
sealed class Database : IDisposable
{
    readonly SqliteConnection connection;

    /// <summary>Opens the file. A missing one is created, readable by its owner only.</summary>
    public Database(string file)
    {
        CreateForOwner(file);
        connection = new(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        connection.Open();
    }

    public SqliteTransaction BeginTransaction() => connection.BeginTransaction();

    public void Execute(string sql, params object?[] values)
    {
        using var command = Command(sql, values);
        command.ExecuteNonQuery();
    }

    /// <summary>The first column of the first row, or null when there is no row.</summary>
    public object? Scalar(string sql, params object?[] values)
    {
        using var command = Command(sql, values);
        return command.ExecuteScalar();
    }

    public IEnumerable<object[]> Rows(string sql, params object?[] values)
    {
        using var command = Command(sql, values);
        using var reader = command.ExecuteReader();
        while (reader.Read())
        {
            var row = new object[reader.FieldCount];
            reader.GetValues(row);
            yield return row;
        }
    }

    public void Dispose() => connection.Dispose();

    /// <summary>Creates an empty file before SQLite does, which would make it readable by everybody.</summary>
    public static void CreateForOwner(string file)
    {
        if (File.Exists(file)) return;
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        File.Open(file, options).Dispose();
    }

    SqliteCommand Command(string sql, object?[] values)
    {
        var command = connection.CreateCommand();
        command.CommandText = sql;
        for (var i = 0; i < values.Length; i++) command.Parameters.AddWithValue($"${i + 1}", values[i] ?? DBNull.Value);
        return command;
    }
}

static class SqliteExceptionExtensions
{
    const int Permission = 3, ReadOnly = 8, InputOutput = 10, Corrupt = 11, Full = 13, CannotOpen = 14, NotADatabase = 26;

    /// <summary>The file's content is at fault.</summary>
    public static bool IsDamage(this SqliteException e) => e.SqliteErrorCode is Corrupt or NotADatabase;

    /// <summary>The disk is at fault: it is full, read-only or failing.</summary>
    public static bool IsStorageFailure(this SqliteException e) =>
        e.SqliteErrorCode is Permission or ReadOnly or InputOutput or Full or CannotOpen;
}

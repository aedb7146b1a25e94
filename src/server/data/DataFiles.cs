using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging;
using Zorvanta.Contract;

namespace Zorvanta.Server.Data;

/// <summary>
/// The care of a database's files: finds damage, and puts right what a killed program or a replaced file has left behind.
/// </summary>
static class DataFiles
{
    /// <summary>The suffix of the file in which SQLite collects the latest changes.</summary>
    public const string Changes = "-wal";

    /// <summary>Reads the file without the changes beside it.</summary>
    public const string Alone = "?immutable=1";

    /// <summary>What the operator can do about damaged data.</summary>
    public const string Advice =
        "Stop the server and move this file, and those beside it that begin with its name, elsewhere; then put a copy that "
            + "\"backup\" has written in its place, or begin without one, with no players.";

    // SQLite's error codes for a file that it can't read, and a cancelled statement.
    const int Corrupt = 11, NotADatabase = 26, Interrupted = 9;

    /// <summary>The length of the file of changes when it contains a single page, in bytes.</summary>
    const int OnePage = 32 + 24 + 4096;

    /// <summary>
    /// How many of SQLite's steps run before it is checked whether to cancel; they take less than a millisecond.
    /// </summary>
    const int StepsBetweenLooks = 1000;

    public static bool IsDamage(SqliteException error) => error.SqliteErrorCode is Corrupt or NotADatabase;

    public static SqliteConnection OpenToRead(string file, string how = "")
    {
        var connection = Database.Connect($"file:{Uri.EscapeDataString(Path.GetFullPath(file))}{how}", SqliteOpenMode.ReadOnly);
        try
        {
            connection.Open();
            return connection;
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    /// <summary>
    /// Opens the file and its changes for this program alone. Otherwise SQLite would need a third file to share them, for which a
    /// full disk has no space.
    /// </summary>
    /// <returns>Null if there are no changes, if they belong to another file, or if the disk is read-only.</returns>
    public static SqliteConnection? OpenWithOwnChanges(string file)
    {
        const int noMergeAtEnd = 1006, on = 1;
        if (!HasChanges(file)) return null;
        var connection = Database.Connect(file, SqliteOpenMode.ReadWrite);
        try
        {
            connection.Open();
            SQLitePCL.raw.sqlite3_db_config(connection.Handle, noMergeAtEnd, on, out _);
            Database.Read(connection, "PRAGMA locking_mode = EXCLUSIVE");
            if (ReadMark(file, Alone) is not { } mark || mark == ReadMark(connection)) return connection;
        }
        catch (SqliteException)
        {
            // The file without its last changes is better than nothing.
        }
        connection.Dispose();
        return null;
    }

    /// <exception cref="SqliteException">Something is damaged or missing.</exception>
    public static void Examine(SqliteConnection connection, IReadOnlyList<string> steps, bool isWhole)
    {
        const string names = "SELECT name FROM sqlite_schema";
        if (isWhole && Database.Read(connection, "PRAGMA integrity_check(1)") is not ["ok"])
            throw new SqliteException("Some of its pages are damaged.", Corrupt);
        int version = int.Parse(Database.Read(connection, "PRAGMA user_version").Single());
        // The file is truncated, or all its data were in a file of changes that is missing. SQLite would treat it as a new one.
        if (version == 0) throw new SqliteException("There is nothing in it.", Corrupt);
        if (version > steps.Count) return;
        using var whole = new Database(Database.InMemory, [.. steps.Take(version)]);
        if (whole.Query(names, row => row.GetString(0)).Except(Database.Read(connection, names)).FirstOrDefault() is { } missing)
            throw new SqliteException($"It has no \"{missing}\".", Corrupt);
    }

    /// <summary>
    /// Examines a large file while the server runs, table by table, so that changes can be merged in between. The tables that all
    /// players need come first: they are cached then, and requests no longer wait for the disk.
    /// </summary>
    /// <param name="isCancelled">Asked every now and then.</param>
    public static void ExamineWhole(string file, ILogger log, Func<bool> isCancelled)
    {
        const string tables = "SELECT name FROM sqlite_schema WHERE type = 'table' ORDER BY name = 'matches'";
        try
        {
            using var other = OpenToRead(file);
            SQLitePCL.raw.sqlite3_progress_handler(other.Handle, StepsBetweenLooks, _ => isCancelled() ? 1 : 0, null);
            foreach (string table in Database.Read(other, tables))
            {
                if (Database.Read(other, $"PRAGMA integrity_check('{table}')") is [not "ok", ..] and var damage)
                    log.LogError("{Table} in {File} is damaged ({Damage}). {Advice}", table, file, damage[0], Advice);
            }
        }
        catch (SqliteException error) when (error.SqliteErrorCode == Interrupted)
        {
            // The server stops, or there are too many changes to merge. The next start examines the file again.
        }
        catch (SqliteException error)
        {
            log.LogError("{File} is damaged ({Reason}). {Advice}", file, error.Message, Advice);
        }
    }

    /// <summary>
    /// Undoes an unfinished change that a killed program has left in a journal, which happens when it had just opened a copy.
    /// SQLite does this only for a connection that can write.
    /// </summary>
    public static void TakeBackHalfAChange(string file)
    {
        using var connection = Database.Connect(file);
        connection.Open();
        Database.Read(connection, "PRAGMA user_version");
    }

    /// <summary>
    /// Renames a file of changes that belongs to another database. An operator who restores a backup may leave the changes of the
    /// former data there, and SQLite would merge them into the backup.
    /// </summary>
    public static void PutOthersChangesAside(string file, ILogger log)
    {
        string changes = file + Changes;
        if (!HasChanges(file) || ReadMark(file, Alone) is not { } mark || mark == ReadMark(file)) return;
        // A server that was killed during its start has only written a new mark.
        if (new FileInfo(changes).Length <= OnePage)
        {
            File.Delete(changes);
        }
        else
        {
            log.LogWarning("{File} has been replaced. The latest changes of the former one are in {Aside} now",
                file, OwnFiles.KeepAside(changes));
        }
    }

    /// <summary>Returns null for a damaged file.</summary>
    public static int? ReadMark(string file, string how = "")
    {
        try
        {
            using var connection = OpenToRead(file, how);
            return ReadMark(connection);
        }
        catch (SqliteException error) when (IsDamage(error))
        {
            return null;
        }
    }

    static int ReadMark(SqliteConnection connection) => int.Parse(Database.Read(connection, "PRAGMA application_id").Single());

    static bool HasChanges(string file) => new FileInfo(file + Changes) is { Exists: true, Length: > 0 };
}

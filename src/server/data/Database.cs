using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging;
using Zorvanta.Contract;

namespace Zorvanta.Server.Data;

/// <summary>
/// All that the server keeps, in one file. A change is on the disk's side when the call returns: a killed server loses
/// nothing that it has answered.
/// </summary>
public sealed class Database : IDisposable
{
    public const string InMemory = ":memory:";

    // What SQLite says of a file that it can't read.
    const int Corrupt = 11, NotADatabase = 26;

    readonly SqliteConnection connection;
    readonly Dictionary<string, SqliteCommand> prepared = [];

    /// <param name="steps">SQL that makes the tables and changes them, in order; those that the file lacks are taken now.</param>
    /// <param name="source">Another database to begin with the content of.</param>
    public Database(string file, IReadOnlyList<string> steps, SqliteConnection? source = null)
    {
        bool isNew = file != InMemory && !File.Exists(file);
        if (isNew) OwnFiles.Write(file, _ => { });
        else if (file != InMemory) OwnFiles.Protect(file);
        connection = new(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        try
        {
            connection.Open();
            source?.BackupDatabase(connection);
            if (Query("PRAGMA quick_check(1)", row => row.GetString(0)) is not ["ok"])
                throw new SqliteException("Some of its pages are damaged.", Corrupt);
            // Cut off, or without the "-wal" beside it that held everything. SQLite would take it for a new one.
            if (!isNew && file != InMemory && Version == 0) throw new SqliteException("There is nothing in it.", Corrupt);
            Execute("PRAGMA journal_mode = WAL");
            Execute("PRAGMA synchronous = NORMAL");
            // A step may replace a table to which others refer, and their rows must not go with it.
            Execute("PRAGMA foreign_keys = OFF");
            Upgrade(steps);
            Execute("PRAGMA foreign_keys = ON");
        }
        catch
        {
            Dispose();
            // With nothing in it, it would be taken for damaged the next time.
            if (isNew) File.Delete(file);
            throw;
        }
    }

    /// <summary>How many steps have been taken.</summary>
    int Version => Query("PRAGMA user_version", row => row.GetInt32(0)).Single();

    /// <exception cref="InvalidDataException">The file is damaged. Nothing has changed in it.</exception>
    /// <exception cref="IOException">The disk is full or read-only, or something else is in the way.</exception>
    public static Database Open(string file, IReadOnlyList<string> steps)
    {
        try
        {
            return new(file, steps);
        }
        catch (SqliteException error) when (error.SqliteErrorCode is Corrupt or NotADatabase)
        {
            throw Damage(error.Message);
        }
        catch (SqliteException error)
        {
            throw new IOException($"The server's data in {file} can't be used: {error.Message}", error);
        }

        InvalidDataException Damage(string reason) => new(
            $"The server's data in {file} are damaged ({reason}). Move this file, and those beside it that begin with its name, "
                + "elsewhere; then put a copy that \"backup\" has written in its place, or begin without one, with no players.");
    }

    /// <summary>Writes all that the file holds into a new one, while it is in use.</summary>
    public static void Copy(string file, string target)
    {
        string part = target + ".part";
        OwnFiles.Write(part, _ => { });
        try
        {
            using (var source = new SqliteConnection(
                new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString()))
            {
                source.Open();
                using var copy = new SqliteCommand("VACUUM INTO ?1", source);
                copy.Parameters.AddWithValue("?1", part);
                copy.ExecuteNonQuery();
            }
            File.Move(part, target);
        }
        catch
        {
            File.Delete(part);
            throw;
        }
    }

    /// <summary>For a disk that takes nothing more: what the file holds, in memory.</summary>
    public static Database OpenCopy(string file, IReadOnlyList<string> steps, ILogger log)
    {
        if (!File.Exists(file)) return new(InMemory, steps);
        using var source = new SqliteConnection(new SqliteConnectionStringBuilder
        {
            DataSource = new Uri(file).AbsoluteUri + "?immutable=1",
            Mode = SqliteOpenMode.ReadOnly,
            Pooling = false,
        }.ToString());
        try
        {
            source.Open();
            return new(InMemory, steps, source);
        }
        catch (SqliteException error)
        {
            log.LogError("The server's data in {File} can't even be read: {Reason}", file, error.Message);
            return new(InMemory, steps);
        }
    }

    /// <summary>The values are ?1, ?2 and so on in the statement. Returns the number of changed rows.</summary>
    public int Execute(string sql, params ReadOnlySpan<object?> values) => Prepare(sql, values).ExecuteNonQuery();

    public List<T> Query<T>(string sql, Func<SqliteDataReader, T> read, params ReadOnlySpan<object?> values)
    {
        using var reader = Prepare(sql, values).ExecuteReader();
        var rows = new List<T>();
        while (reader.Read()) rows.Add(read(reader));
        return rows;
    }

    /// <summary>
    /// All of the work is kept, or, when it throws, none. Work may call other work that does the same: what the inner one did
    /// is kept only together with the outer one's.
    /// </summary>
    public T InTransaction<T>(Func<T> work)
    {
        bool isInner = IsInTransaction;
        Execute(isInner ? "SAVEPOINT work" : "BEGIN IMMEDIATE");
        try
        {
            var result = work();
            Execute(isInner ? "RELEASE work" : "COMMIT");
            return result;
        }
        catch
        {
            // A full disk has ended the transaction already.
            if (IsInTransaction) Execute(isInner ? "ROLLBACK TO work; RELEASE work" : "ROLLBACK");
            throw;
        }
    }

    public void InTransaction(Action work) => InTransaction(() =>
    {
        work();
        return true;
    });

    public void Dispose()
    {
        foreach (var command in prepared.Values) command.Dispose();
        connection.Dispose();
    }

    bool IsInTransaction => SQLitePCL.raw.sqlite3_get_autocommit(connection.Handle) == 0;

    void Upgrade(IReadOnlyList<string> steps)
    {
        int version = Version;
        if (version > steps.Count) throw new IOException("The server's data were written by a newer version of this program.");
        // Also without a step something is written: a disk that takes nothing shows it now.
        InTransaction(() =>
        {
            foreach (string step in steps.Skip(version)) Execute(step);
            Execute($"PRAGMA user_version = {steps.Count}");
        });
    }

    SqliteCommand Prepare(string sql, ReadOnlySpan<object?> values)
    {
        if (!prepared.TryGetValue(sql, out var command))
        {
            command = connection.CreateCommand();
            command.CommandText = sql;
            prepared.Add(sql, command);
        }
        command.Parameters.Clear();
        for (int index = 0; index < values.Length; index++)
            command.Parameters.AddWithValue($"?{index + 1}", values[index] ?? DBNull.Value);
        return command;
    }
}

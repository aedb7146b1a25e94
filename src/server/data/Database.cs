using System.Buffers.Binary;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging;
using Zorvanta.Contract;

namespace Zorvanta.Server.Data;

/// <summary>
/// Stores all data of the server in one SQLite file. Changes are in the operating system's hands when a call returns, so a killed
/// server loses nothing that it has answered.
/// </summary>
public sealed class Database : IDisposable
{
    public const string InMemory = ":memory:";

    // SQLite's error codes for a disk that accepts no changes.
    const int Full = 13, ReadOnly = 8, DiskError = 10;

    /// <summary>Merges the changes that no other connection is using.</summary>
    const string MergeSome = "PRAGMA wal_checkpoint(PASSIVE)";

    /// <summary>
    /// Numbers of changed pages of 4 KB. Beyond the first, the changes are merged into the file on another thread. Beyond the
    /// second, the server merges them itself, and waits for it.
    /// </summary>
    const int MostChanges = 1000, TooManyChanges = 16_000;

    /// <summary>Larger files, in bytes, are examined while the server runs, as this takes minutes.</summary>
    const long LargestExaminedAtOnce = 50_000_000;

    readonly Dictionary<string, SqliteCommand> prepared = [];

    /// <summary>
    /// A number that identifies this file; copies get another one. It shows whether a file of changes belongs to it.
    /// </summary>
    readonly int mark;

    readonly CancellationTokenSource closing = new();

    string file;
    SqliteConnection connection;
    Task? merging, examination;
    volatile bool hasTooManyChanges;

    /// <summary>
    /// Pages written since the start: all of them, those before the file of changes began anew, and those before the last merge.
    /// </summary>
    long written, begun, merged;

    /// <param name="steps">SQL that creates the tables and changes them, in order. Steps that the file lacks are run now.</param>
    /// <param name="source">A database whose content is copied first.</param>
    public Database(string file, IReadOnlyList<string> steps, SqliteConnection? source = null)
    {
        this.file = file;
        connection = Connect(file);
        try
        {
            connection.Open();
            source?.BackupDatabase(connection);
            Execute("PRAGMA journal_mode = WAL");
            Execute("PRAGMA synchronous = NORMAL");
            // A step may replace a table to which others refer. With foreign keys, this would delete their rows.
            Execute("PRAGMA foreign_keys = OFF");
            Upgrade(steps);
            Execute("PRAGMA foreign_keys = ON");
            if (file == InMemory) return;
            mark = Mark();
            Execute("PRAGMA wal_autocheckpoint = 0");
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    /// <summary>Why the disk last refused a change; null if it never has.</summary>
    public string? Refusal { get; private set; }

    /// <summary>The number of steps that have been run on the file.</summary>
    int Version => Query("PRAGMA user_version", row => row.GetInt32(0)).Single();

    /// <exception cref="InvalidDataException">The file is damaged. Nothing has changed in it, or beside it.</exception>
    /// <exception cref="IOException">The disk is full or read-only, or something else is in the way.</exception>
    public static Database Open(string file, IReadOnlyList<string> steps, ILogger log)
    {
        try
        {
            if (!File.Exists(file))
            {
                // Create the file with all its tables under another name first, so that a killed program never leaves an
                // incomplete one.
                using var made = new Database(InMemory, steps);
                Copy(made.connection, file);
            }
            OwnFiles.Protect(file);
            if (File.Exists(file + "-journal")) DataFiles.TakeBackHalfAChange(file);
            DataFiles.PutOthersChangesAside(file, log);
            using (var present = DataFiles.OpenToRead(file))
                DataFiles.Examine(present, steps, isWhole: new FileInfo(file).Length <= LargestExaminedAtOnce);
            var database = new Database(file, steps);
            if (new FileInfo(file).Length > LargestExaminedAtOnce)
            {
                database.examination = Task.Run(() => DataFiles.ExamineWhole(
                    file, log, isCancelled: () => database.closing.IsCancellationRequested || database.hasTooManyChanges));
            }
            return database;
        }
        catch (SqliteException error) when (DataFiles.IsDamage(error))
        {
            throw Damage(error.Message);
        }
        catch (SqliteException error)
        {
            throw new IOException($"The server's data in {file} can't be used: {error.Message}", error);
        }

        InvalidDataException Damage(string reason) =>
            new($"The server's data in {file} are damaged ({reason}). {DataFiles.Advice}");
    }

    /// <summary>Copies all data to a new file, even while they are in use.</summary>
    public static void Copy(string file, string target)
    {
        using var source = Connect(file);
        source.Open();
        Copy(source, target);
    }

    static void Copy(SqliteConnection source, string target)
    {
        string part = target + ".part";
        OwnFiles.Write(part, _ => { });
        try
        {
            using (var copying = new SqliteCommand("VACUUM INTO ?1", source))
            {
                copying.Parameters.AddWithValue("?1", part);
                copying.ExecuteNonQuery();
            }
            using (var copy = Connect(part))
            {
                copy.Open();
                SetMark(copy, NewMark());
            }
            File.Move(part, target);
        }
        catch
        {
            File.Delete(part);
            throw;
        }
    }

    /// <summary>Loads the data into memory, for a disk that is full or read-only.</summary>
    public static Database OpenCopy(string file, IReadOnlyList<string> steps, ILogger log)
    {
        if (!File.Exists(file)) return new(InMemory, steps);
        try
        {
            using var source = DataFiles.OpenWithOwnChanges(file) ?? DataFiles.OpenToRead(file, DataFiles.Alone);
            DataFiles.Examine(source, steps, isWhole: true);
            return new(InMemory, steps, source);
        }
        catch (SqliteException error)
        {
            log.LogError("The server's data in {File} can't be read: {Reason}", file, error.Message);
            return new(InMemory, steps);
        }
    }

    /// <summary>Continues in memory. Later changes are lost at the end.</summary>
    public void MoveToMemory()
    {
        Refusal = null;
        var memory = Connect(InMemory);
        memory.Open();
        connection.BackupDatabase(memory);
        Dispose();
        prepared.Clear();
        (file, connection, merging) = (InMemory, memory, null);
        Execute("PRAGMA foreign_keys = ON");
    }

    /// <summary>Runs a statement with the values ?1, ?2 and so on. Returns the number of changed rows.</summary>
    public int Execute(string sql, params ReadOnlySpan<object?> values)
    {
        var command = Prepare(sql, values);
        return Try(command.ExecuteNonQuery);
    }

    public List<T> Query<T>(string sql, Func<SqliteDataReader, T> read, params ReadOnlySpan<object?> values)
    {
        var command = Prepare(sql, values);
        return Try(() =>
        {
            using var reader = command.ExecuteReader();
            var rows = new List<T>();
            while (reader.Read()) rows.Add(read(reader));
            return rows;
        });
    }

    /// <summary>
    /// Stores all changes of the work or, when it throws, none. Transactions can be nested: the inner changes are stored only
    /// together with the outer ones.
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
            // SQLite ends the transaction itself when the disk is full.
            if (IsInTransaction) Execute(isInner ? "ROLLBACK TO work; RELEASE work" : "ROLLBACK");
            throw;
        }
    }

    public void InTransaction(Action work) => InTransaction(() =>
    {
        work();
        return true;
    });

    /// <summary>
    /// Whether changes are being merged into the file. Work that can wait should do so: the file of changes can only begin anew
    /// when nothing is written meanwhile.
    /// </summary>
    internal bool IsMerging => merging != null;

    /// <summary>Merges the changes into the file when there are many, on another thread, as the disk may be slow.</summary>
    public void Advance()
    {
        if (file == InMemory || merging is { IsCompleted: false }) return;
        written += CountNew();
        long changes = written - begun;
        // Too many changes also cancel the examination, whose long reads hinder the merging. The next merge may then be enough,
        // so the server merges itself only if there were already too many before it.
        bool hadTooMany = hasTooManyChanges;
        hasTooManyChanges = changes > TooManyChanges;
        if (merging != null)
        {
            merging = null;
            // With constant writes, the other thread always leaves a few changes, and their file would grow forever. So merge the
            // rest here.
            if (hadTooMany) Read(connection, MergeSome);
            int beginnings = CountBeginnings();
            SetMark(connection, mark);
            int marked = CountNew();
            (written, merged) = (written + marked, merged + marked);
            if (CountBeginnings() != beginnings) begun = written;
        }
        // Don't merge again without new changes. During a long backup their file can't begin anew, and each try would only add a
        // page for the mark.
        else if (changes > MostChanges && written > merged)
        {
            merged = written;
            merging = Task.Run(Merge);
        }
    }

    public void Dispose()
    {
        closing.Cancel();
        Task.WaitAll([.. new[] { merging, examination }.OfType<Task>()]);
        foreach (var command in prepared.Values) command.Dispose();
        connection.Dispose();
    }

    bool IsInTransaction => SQLitePCL.raw.sqlite3_get_autocommit(connection.Handle) == 0;

    /// <summary>Pages written since the last call.</summary>
    int CountNew()
    {
        const int pagesWritten = 9, andBeginAgain = 1;
        SQLitePCL.raw.sqlite3_db_status(connection.Handle, pagesWritten, out int count, out _, andBeginAgain);
        return count;
    }

    /// <summary>
    /// Returns how often the file of changes has begun anew, which its header says. Its length doesn't show this: the file isn't
    /// truncated, as that would take too long.
    /// </summary>
    int CountBeginnings()
    {
        const int place = 12;
        Span<byte> count = stackalloc byte[sizeof(int)];
        using var changes = File.OpenHandle(file + DataFiles.Changes, share: FileShare.ReadWrite | FileShare.Delete);
        RandomAccess.Read(changes, count, place);
        return BinaryPrimitives.ReadInt32BigEndian(count);
    }

    void Merge()
    {
        try
        {
            using var other = Connect(file);
            other.Open();
            Read(other, MergeSome);
        }
        catch (SqliteException)
        {
            // The disk is full, which the next write reports. The changes stay where they are until there is space again.
            Thread.Sleep(TimeSpan.FromSeconds(1));
        }
    }

    internal static SqliteConnection Connect(string file, SqliteOpenMode mode = SqliteOpenMode.ReadWriteCreate) =>
        new(new SqliteConnectionStringBuilder { DataSource = file, Mode = mode, Pooling = false }.ToString());

    /// <summary>
    /// Writes a new mark into the file before anything else changes, and then into the changes. While another program reads the
    /// file this isn't possible, and the old mark stays.
    /// </summary>
    int Mark()
    {
        const string mergeAll = "PRAGMA wal_checkpoint(TRUNCATE)", done = "0";
        if (Read(connection, mergeAll) is [done])
        {
            SetMark(connection, NewMark());
            Read(connection, mergeAll);
        }
        int mark = DataFiles.ReadMark(file, DataFiles.Alone)!.Value;
        SetMark(connection, mark);
        return mark;
    }

    static int NewMark() => Random.Shared.Next(1, int.MaxValue);

    static void SetMark(SqliteConnection connection, int mark) => Read(connection, $"PRAGMA application_id = {mark}");

    internal static List<string> Read(SqliteConnection connection, string sql)
    {
        using var command = new SqliteCommand(sql, connection);
        using var reader = command.ExecuteReader();
        var rows = new List<string>();
        while (reader.Read()) rows.Add(reader.GetString(0));
        return rows;
    }

    T Try<T>(Func<T> work)
    {
        try
        {
            return work();
        }
        catch (SqliteException error) when (file != InMemory && error.SqliteErrorCode is Full or ReadOnly or DiskError)
        {
            Refusal = error.Message;
            throw;
        }
    }

    void Upgrade(IReadOnlyList<string> steps)
    {
        int version = Version;
        if (version > steps.Count) throw new IOException("The server's data were written by a newer version of this program.");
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

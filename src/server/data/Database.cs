using System.Buffers.Binary;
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

    // What SQLite says of a file that it can't read, and of a disk that takes nothing more.
    const int Corrupt = 11, NotADatabase = 26, Interrupted = 9, Full = 13, ReadOnly = 8, DiskError = 10;

    /// <summary>Beside the file SQLite keeps what has changed lately.</summary>
    const string Changes = "-wal";

    /// <summary>Those that nobody reads or writes at the moment.</summary>
    const string MergeSome = "PRAGMA wal_checkpoint(PASSIVE)";

    /// <summary>Reads the file as if nothing were beside it.</summary>
    const string Alone = "?immutable=1";

    /// <summary>
    /// In pages of 4 KB. Then they are merged into the file; beyond the second one the server waits until it is done.
    /// </summary>
    const int MostChanges = 1000, TooManyChanges = 16_000;

    /// <summary>In bytes: the length of the changes when they are those of a single page.</summary>
    const int OnePage = 32 + 24 + 4096;

    /// <summary>In bytes. It takes minutes to examine a larger file, and people play meanwhile.</summary>
    const long LargestExaminedAtOnce = 50_000_000;

    const string Advice =
        "With no server at work, move this file, and those beside it that begin with its name, elsewhere; then put a copy that "
            + "\"backup\" has written in its place, or begin without one, with no players.";

    /// <summary>Of SQLite's own; they take less than a millisecond.</summary>
    const int StepsBetweenLooks = 1000;

    readonly Dictionary<string, SqliteCommand> prepared = [];

    /// <summary>A number that no copy of the file has.</summary>
    readonly int mark;

    readonly CancellationTokenSource closing = new();

    string file;
    SqliteConnection connection;
    Task? merging, examination;
    volatile bool hasTooManyChanges;

    /// <summary>
    /// Pages written since the start: all, those before the changes began anew, and those before they were merged last.
    /// </summary>
    long written, begun, merged;

    /// <param name="steps">SQL that makes the tables and changes them, in order; those that the file lacks are taken now.</param>
    /// <param name="source">Another database to begin with the content of.</param>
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
            // A step may replace a table to which others refer, and their rows must not go with it.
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

    /// <summary>Why the disk didn't take the last change; null while it takes them.</summary>
    public string? Refusal { get; private set; }

    /// <summary>How many steps have been taken.</summary>
    int Version => Query("PRAGMA user_version", row => row.GetInt32(0)).Single();

    /// <exception cref="InvalidDataException">The file is damaged. Nothing has changed in it, or beside it.</exception>
    /// <exception cref="IOException">The disk is full or read-only, or something else is in the way.</exception>
    public static Database Open(string file, IReadOnlyList<string> steps, ILogger log)
    {
        try
        {
            if (!File.Exists(file))
            {
                // It is there with all its tables or not at all, whenever somebody ends the program.
                using var made = new Database(InMemory, steps);
                Copy(made.connection, file);
            }
            OwnFiles.Protect(file);
            if (File.Exists(file + "-journal")) TakeBackHalfAChange(file);
            PutOthersChangesAside(file, log);
            using (var present = OpenToRead(file))
                Examine(present, steps, isWhole: new FileInfo(file).Length <= LargestExaminedAtOnce);
            var database = new Database(file, steps);
            if (new FileInfo(file).Length > LargestExaminedAtOnce)
                database.examination = Task.Run(() => database.ExamineWhole(log));
            return database;
        }
        catch (SqliteException error) when (error.SqliteErrorCode is Corrupt or NotADatabase)
        {
            throw Damage(error.Message);
        }
        catch (SqliteException error)
        {
            throw new IOException($"The server's data in {file} can't be used: {error.Message}", error);
        }

        InvalidDataException Damage(string reason) => new($"The server's data in {file} are damaged ({reason}). {Advice}");
    }

    /// <summary>Writes all that the file holds into a new one, while it is in use.</summary>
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

    /// <summary>For a disk that takes nothing more: what the file holds, in memory.</summary>
    public static Database OpenCopy(string file, IReadOnlyList<string> steps, ILogger log)
    {
        if (!File.Exists(file)) return new(InMemory, steps);
        try
        {
            using var source = OpenWithOwnChanges(file) ?? OpenToRead(file, Alone);
            Examine(source, steps, isWhole: true);
            return new(InMemory, steps, source);
        }
        catch (SqliteException error)
        {
            log.LogError("The server's data in {File} can't even be read: {Reason}", file, error.Message);
            return new(InMemory, steps);
        }
    }

    /// <summary>Continues without the file: what changes from now on is lost at the end.</summary>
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

    /// <summary>The values are ?1, ?2 and so on in the statement. Returns the number of changed rows.</summary>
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

    /// <summary>Whoever has time leaves the disk alone meanwhile: only in a pause can the changes begin anew.</summary>
    internal bool IsMerging => merging != null;

    /// <summary>Merges the changes into the file now and then, beside the turns: the disk takes its time.</summary>
    public void Advance()
    {
        if (file == InMemory || merging is { IsCompleted: false }) return;
        written += CountNew();
        long changes = written - begun;
        // The examination, which reads for long, makes way when there are too many: the next merging may be enough.
        bool hadTooMany = hasTooManyChanges;
        hasTooManyChanges = changes > TooManyChanges;
        if (merging != null)
        {
            merging = null;
            // Where somebody writes all the time, a few changes are always left, and there are more and more of the others.
            if (hadTooMany) Read(connection, MergeSome);
            int beginnings = CountBeginnings();
            SetMark(connection, mark);
            int marked = CountNew();
            (written, merged) = (written + marked, merged + marked);
            if (CountBeginnings() != beginnings) begun = written;
        }
        // While a backup reads for minutes they can't begin anew, and another try would only add its own mark.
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
    /// How often the changes have begun anew, as their file says. It keeps its length: to cut it off would take longer than a
    /// turn may.
    /// </summary>
    int CountBeginnings()
    {
        const int place = 12;
        Span<byte> count = stackalloc byte[sizeof(int)];
        using var changes = File.OpenHandle(file + Changes, share: FileShare.ReadWrite | FileShare.Delete);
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
            // The disk is full, as whoever writes hears by himself. All stays where it is until there is room again.
            Thread.Sleep(TimeSpan.FromSeconds(1));
        }
    }

    static SqliteConnection Connect(string file, SqliteOpenMode mode = SqliteOpenMode.ReadWriteCreate) =>
        new(new SqliteConnectionStringBuilder { DataSource = file, Mode = mode, Pooling = false }.ToString());

    static SqliteConnection OpenToRead(string file, string how = "")
    {
        var connection = Connect($"file:{Uri.EscapeDataString(Path.GetFullPath(file))}{how}", SqliteOpenMode.ReadOnly);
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
    /// Otherwise SQLite shares the changes with other programs by a third file, for which a full disk has no room.
    /// </summary>
    /// <returns>Null if there are no changes, if they belong to another file, or if the disk is read-only.</returns>
    static SqliteConnection? OpenWithOwnChanges(string file)
    {
        const int noMergeAtEnd = 1006, on = 1;
        if (!HasChanges(file)) return null;
        var connection = Connect(file, SqliteOpenMode.ReadWrite);
        try
        {
            connection.Open();
            SQLitePCL.raw.sqlite3_db_config(connection.Handle, noMergeAtEnd, on, out _);
            Read(connection, "PRAGMA locking_mode = EXCLUSIVE");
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
    static void Examine(SqliteConnection connection, IReadOnlyList<string> steps, bool isWhole)
    {
        const string names = "SELECT name FROM sqlite_schema";
        if (isWhole && Read(connection, "PRAGMA integrity_check(1)") is not ["ok"])
            throw new SqliteException("Some of its pages are damaged.", Corrupt);
        int version = int.Parse(Read(connection, "PRAGMA user_version").Single());
        // Cut off, or without the changes beside it that held everything. SQLite would take it for a new one.
        if (version == 0) throw new SqliteException("There is nothing in it.", Corrupt);
        if (version > steps.Count) return;
        using var whole = new Database(InMemory, [.. steps.Take(version)]);
        if (Read(whole.connection, names).Except(Read(connection, names)).FirstOrDefault() is { } missing)
            throw new SqliteException($"It has no \"{missing}\".", Corrupt);
    }

    /// <summary>
    /// Table by table, so that changes can be merged in between. Whoever can play plays on, and soon no longer waits for the
    /// disk: what all players need comes first, and is in memory then.
    /// </summary>
    void ExamineWhole(ILogger log)
    {
        try
        {
            using var other = OpenToRead(file);
            SQLitePCL.raw.sqlite3_progress_handler(
                other.Handle, StepsBetweenLooks, _ => closing.IsCancellationRequested || hasTooManyChanges ? 1 : 0, null);
            foreach (string table in Read(other, "SELECT name FROM sqlite_schema WHERE type = 'table' ORDER BY name = 'matches'"))
            {
                if (Read(other, $"PRAGMA integrity_check('{table}')") is [not "ok", ..] and var damage)
                    log.LogError("{Table} in {File} is damaged ({Damage}). {Advice}", table, file, damage[0], Advice);
            }
        }
        catch (SqliteException error) when (error.SqliteErrorCode == Interrupted)
        {
            // The server closes, or so much happens that it must be merged. The next start examines the rest.
        }
        catch (SqliteException error)
        {
            log.LogError("{File} is damaged ({Reason}). {Advice}", file, error.Message, Advice);
        }
    }

    /// <summary>Of a program killed in its first moments with a copy. Whoever only reads the file can't do it.</summary>
    static void TakeBackHalfAChange(string file)
    {
        using var connection = Connect(file);
        connection.Open();
        Read(connection, "PRAGMA user_version");
    }

    /// <summary>
    /// Whoever restores a copy may leave the last changes of the former data beside it, and SQLite would merge them into it.
    /// </summary>
    static void PutOthersChangesAside(string file, ILogger log)
    {
        string changes = file + Changes;
        if (!HasChanges(file) || ReadMark(file, Alone) is not { } mark || mark == ReadMark(file)) return;
        // A server that was killed while it started has written nothing but a new mark.
        if (new FileInfo(changes).Length <= OnePage)
        {
            File.Delete(changes);
        }
        else
        {
            log.LogWarning("{File} has been replaced. What had changed last in the former one is in {Aside} now",
                file, OwnFiles.KeepAside(changes));
        }
    }

    static bool HasChanges(string file) => new FileInfo(file + Changes) is { Exists: true, Length: > 0 };

    /// <summary>None in a damaged file.</summary>
    static int? ReadMark(string file, string how = "")
    {
        try
        {
            using var connection = OpenToRead(file, how);
            return ReadMark(connection);
        }
        catch (SqliteException error) when (error.SqliteErrorCode is Corrupt or NotADatabase)
        {
            return null;
        }
    }

    static int ReadMark(SqliteConnection connection) => int.Parse(Read(connection, "PRAGMA application_id").Single());

    /// <summary>
    /// A new mark is in the file before anything else changes, and then among the changes. It can't get there while another
    /// program reads the file: then the former one stays.
    /// </summary>
    int Mark()
    {
        const string mergeAll = "PRAGMA wal_checkpoint(TRUNCATE)", done = "0";
        if (Read(connection, mergeAll) is [done])
        {
            SetMark(connection, NewMark());
            Read(connection, mergeAll);
        }
        int mark = ReadMark(file, Alone)!.Value;
        SetMark(connection, mark);
        return mark;
    }

    static int NewMark() => Random.Shared.Next(1, int.MaxValue);

    static void SetMark(SqliteConnection connection, int mark) => Read(connection, $"PRAGMA application_id = {mark}");

    static List<string> Read(SqliteConnection connection, string sql)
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

using System.Diagnostics;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging;
using Microsoft.Extensions.Logging.Abstractions;
using Zorvanta.Headless;
using Zorvanta.Protocol;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Tests;

/// <summary>A server and its clients in one process, which act in turns.</summary>
sealed class Table : IDisposable
{
    /// <summary>How long to wait for a condition before the test fails.</summary>
    static readonly TimeSpan Timeout = TimeSpan.FromSeconds(60);

    readonly List<Guest> guests = [];

    public Table(string? dataFolder = null, ILogger? log = null) =>
        Server = new(dataFolder, Clock, log ?? NullLogger.Instance);

    public ManualClock Clock { get; } = new(hour: 0);

    public GameServer Server { get; }

    /// <summary>Copies what the disk would hold if the server were killed now to a subfolder, and returns its path.</summary>
    public static string Kill(string folder)
    {
        string left = Directory.CreateDirectory(Path.Combine(folder, "killed")).FullName;
        foreach (string name in (string[])["server.db", "server.db-wal"])
            File.Copy(Path.Combine(folder, name), Path.Combine(left, name));
        return left;
    }

    /// <summary>Changes the data of a running server from outside.</summary>
    public static void Change(string folder, string sql)
    {
        using var disk = new SqliteConnection($"Data Source={Path.Combine(folder, "server.db")};Pooling=False");
        disk.Open();
        using var command = new SqliteCommand(sql, disk);
        command.ExecuteNonQuery();
    }

    /// <summary>Refuses all changes from now on, as a full disk does.</summary>
    public static void FillDisk(string folder)
    {
        using var schema = new Database(Database.InMemory, Schema.Steps);
        var tables = schema.Query("SELECT name FROM pragma_table_list WHERE type = 'table' AND name NOT LIKE 'sqlite_%'",
            row => row.GetString(0));
        foreach (string table in tables)
        {
            foreach (string change in (string[])["INSERT", "UPDATE", "DELETE"])
            {
                Change(folder, $"CREATE TRIGGER full_{table}_{change} BEFORE {change} ON {table} "
                    + "BEGIN SELECT RAISE(ABORT, 'database or disk is full'); END");
            }
        }
    }

    /// <summary>Connects a new client, over the given connection or within the process.</summary>
    public Guest Connect(Task<IConnection>? line = null, string zone = "car")
    {
        var guest = new Guest(new(Clock));
        guest.Client.Connect(line ?? Task.FromResult(Server.Connect()), zone);
        guests.Add(guest);
        Until(() => guest.Client.IsConnected);
        return guest;
    }

    public Guest Login(string name = "", string password = "", string token = "")
    {
        var guest = Connect();
        Login(guest, name, password, token);
        return guest;
    }

    public void Login(Guest guest, string name = "", string password = "", string token = "")
    {
        guest.Answer = null;
        guest.Login(name, password, token);
        Until(() => guest.Answer != null);
    }

    /// <summary>Lets the server and the clients act until the condition holds.</summary>
    public void Until(Func<bool> condition)
    {
        long started = Stopwatch.GetTimestamp();
        var spin = new SpinWait();
        while (!condition())
        {
            if (Stopwatch.GetElapsedTime(started) > Timeout)
                throw new TimeoutException("What the test waits for does not happen.");
            Turn();
            // Sockets and password hashing work on other threads.
            spin.SpinOnce();
        }
    }

    /// <summary>
    /// Advances the clock, except while other threads work for the server: how long they take depends on the machine.
    /// </summary>
    public void Pass(TimeSpan span)
    {
        if (!Server.IsWorkingOut) Clock.Advance(span);
    }

    public void Turn()
    {
        Server.Advance();
        foreach (var guest in guests.Where(guest => guest.Lag?.Next(4) is null or 0))
        {
            while (guest.Client.ProcessNext()) { }
        }
    }

    public void Dispose()
    {
        Server.Dispose();
        foreach (var guest in guests) guest.Client.Dispose();
    }
}

using System.Diagnostics;
using Microsoft.Extensions.Logging;
using Microsoft.Extensions.Logging.Abstractions;
using Zorvanta.Headless;
using Zorvanta.Protocol;

namespace Zorvanta.Server.Tests;

/// <summary>A server and its clients in one program, which take turns.</summary>
sealed class Table : IDisposable
{
    /// <summary>After this long it will never happen.</summary>
    static readonly TimeSpan Hopeless = TimeSpan.FromSeconds(60);

    readonly List<Guest> guests = [];

    public Table(string? dataFolder = null, ILogger? log = null) =>
        Server = new(dataFolder, Clock, log ?? NullLogger.Instance);

    public ManualClock Clock { get; } = new(hour: 0);

    public GameServer Server { get; }

    /// <summary>What the disk holds when the server of a folder is killed now, in another folder within it.</summary>
    public static string Kill(string folder)
    {
        string left = Directory.CreateDirectory(Path.Combine(folder, "killed")).FullName;
        foreach (string name in (string[])["server.db", "server.db-wal"])
            File.Copy(Path.Combine(folder, name), Path.Combine(left, name));
        return left;
    }

    /// <summary>A client that has joined by memory, or by the given line.</summary>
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

    /// <summary>Lets everybody act until it is so.</summary>
    public void Until(Func<bool> isSo)
    {
        long started = Stopwatch.GetTimestamp();
        var spin = new SpinWait();
        while (!isSo())
        {
            if (Stopwatch.GetElapsedTime(started) > Hopeless)
                throw new TimeoutException("What the test waits for does not happen.");
            Turn();
            // Sockets and password hashing go on beside the turns.
            spin.SpinOnce();
        }
    }

    /// <summary>Time goes by, but not while other threads work for the server: how long they take is up to the machine.</summary>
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

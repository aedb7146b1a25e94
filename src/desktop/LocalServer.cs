/*
 * Runs the game server in the program's own process and hands out connections to it. The
 * constructor opens the stored data; if that can't be read it begins anew, and if the disk refuses
 * it goes on without storing. LoadServices then offers this object as the connection factory, and
 * Start ties the server to the stage's timers, which advance it and report trouble to the player.
 */
using Microsoft.Extensions.Logging;
using Zorvanta.Contract;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;
using Zorvanta.Server;
using Zorvanta.Server.Data;

namespace Zorvanta.Desktop;

/// <summary>The game server inside the program. It needs neither a port nor another process, and ends with the program.</summary>
sealed class LocalServer : Subsystem, IConnectionFactory, IDisposable
{
    readonly GameServer server;
    bool keepsNothing;

    public LocalServer(string dataFolder, TimeProvider clock, ILogger log)
    {
        string folder = Path.Combine(dataFolder, "server");
        try
        {
            server = new(folder, clock, log);
        }
        catch (InvalidDataException error)
        {
            log.LogError("{Reason}", error.Message);
            // The unreadable data must be moved away first, or the second attempt would meet it
            // again.
            string aside = GameServer.PutAside(folder);
            // A function and not a text, so that the words are looked up only when the message is
            // shown.
            Trouble = () => Trans.Vars(Trans.Start.begins_anew, ("file", aside));
            server = new(folder, clock, log);
        }
        catch (FolderInUseException)
        {
            throw new StartException(() => Trans.Start.is_open);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException && !OwnFiles.IsInUse(error))
        {
            // The game continues, but stores nothing from now on.
            Trouble = () => KeepsNothing(error.Message);
            keepsNothing = true;
            server = new(folder, clock, log, keepsNothing);
        }
    }

    /// <summary>A problem with the stored data to report to the player, in their language; null if there is none.</summary>
    public Func<string>? Trouble { get; private set; }

    public Task<IConnection> Open() => Task.FromResult(server.Connect());

    public override void LoadServices(Context context)
    {
        context.Injector.Share<IConnectionFactory>(this);
        // With |= a driver that already keeps nothing stays that way, even if the server can
        // store.
        context.Injector.Get<LocalStoreDriver>().KeepsNothing |= keepsNothing;
    }

    public override void Start(Injector services) => services.Get<Stage>().TimersDue += _ =>
    {
        server.Advance();
        if (server.DiskRefusal is { } reason)
        {
            // When the disk fails during play, the server goes on in memory and the local store
            // stops keeping data, too.
            server.MoveToMemory();
            keepsNothing = services.Get<LocalStoreDriver>().KeepsNothing = true;
            Trouble = () => KeepsNothing(reason);
        }
        if (Trouble == null) return;
        services.Get<INotificationPanelLauncher>().Prompt(Trouble());
        // Cleared so that the same message doesn't return each time the timers are due.
        Trouble = null;
    };

    public void Dispose() => server.Dispose();

    static string KeepsNothing(string reason) => Trans.Vars(Trans.Start.keeps_nothing, ("reason", reason));
}

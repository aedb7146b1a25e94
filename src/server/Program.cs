using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Configuration;
using Microsoft.Extensions.Logging;
using Microsoft.Extensions.Logging.Console;
using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Server;
using Zorvanta.Server.Bundles;
using Zorvanta.Server.Facebook;

var options = new Dictionary<string, (string Value, string Purpose)>(StringComparer.OrdinalIgnoreCase)
{
    ["port"] = ($"{ServerPorts.Games}", "the port for the games"),
    ["listen"] = ("ADDRESS", "the address to listen on, such as 0.0.0.0; without it, only games on this computer can connect"),
    ["data"] = ("FOLDER", "where accounts and matches are stored"),
    ["bundles"] = ("FOLDER", "pictures that replace the game's own, as in assets/bundles; by default \"bundles\" in the data folder"),
    ["web"] = ($"{ServerPorts.Pictures}", "the port for these pictures; with another one each game needs --assets=http://HOST:PORT"),
    ["facebook"] = ("FILE", "lets players log in with Facebook: a JSON file with \"app\", \"secret\" and \"clientToken\""),
    ["facebook-graph"] = ("URL", $"another address of Facebook's Graph API than {FacebookSites.Graph}"),
};
var settings = new ConfigurationBuilder().AddCommandLine(args).Build();
if (args.Contains("--help") || settings.GetChildren().Any(option => !options.ContainsKey(option.Key)))
{
    Console.WriteLine("Runs the game server alone, so that several players can meet on it:");
    foreach (var (name, (value, purpose)) in options) Console.WriteLine($"  {$"--{name} {value}",-20} {purpose}");
    return args.Contains("--help") ? 0 : 2;
}
if (!ushort.TryParse(settings["port"] ?? $"{ServerPorts.Games}", out ushort port)
    || !ushort.TryParse(settings["web"] ?? $"{ServerPorts.Pictures}", out ushort webPort)
    || !IPAddress.TryParse(settings["listen"] ?? "127.0.0.1", out var address)
    || !Uri.TryCreate(settings["facebook-graph"] ?? FacebookSites.Graph, UriKind.Absolute, out var graph)
    || graph.Scheme is not ("http" or "https"))
{
    Console.Error.WriteLine(
        "--port and --web take numbers up to 65535, --listen an address such as 0.0.0.0, --facebook-graph one on the web.");
    return 2;
}
string data = settings["data"] ?? Path.Combine(OwnFiles.Home, "server");
string pictures = settings["bundles"] ?? Path.Combine(data, "bundles");

// If the console is blocked, log lines are dropped, so that the server never waits for it.
using var logging = LoggerFactory.Create(builder => builder
    .AddConsole(console => console.QueueFullMode = ConsoleLoggerQueueFullMode.DropWrite)
    .AddSimpleConsole(line => line.SingleLine = true));
var log = logging.CreateLogger("server");
using var stopping = new CancellationTokenSource();
Console.CancelKeyPress += (_, pressed) =>
{
    pressed.Cancel = true;
    stopping.Cancel();
};
using var termination = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Stop);
using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Stop);

try
{
    using var facebook = settings["facebook"] is { } file ? new FacebookGraph(FacebookSettings.Read(file), graph) : null;
    using var server = new GameServer(data, TimeProvider.System, log);
    if (facebook != null) server.Offer(facebook);
    log.LogInformation("Listening on {Address}:{Port}, data in {Data}", address, server.Listen(address, port), data);
    using var web = settings["bundles"] != null || Directory.Exists(pictures) ? OpenWebPort(server) : null;
    log.LogInformation("Type \"help\" for the commands; Ctrl+C stops the server");

    var lines = new ConcurrentQueue<string>();
    new Thread(() =>
    {
        try
        {
            while (Console.ReadLine() is { } line) lines.Enqueue(line);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The terminal was closed, or "nohup" has disconnected it. The server continues.
        }
    })
    { IsBackground = true }.Start();

    while (!stopping.IsCancellationRequested)
    {
        server.Advance();
        // The answers aren't logged, as they may contain a password.
        while (lines.TryDequeue(out string? line)) Console.WriteLine(server.Operator.Run(line));
        if (!server.IsBehind) Thread.Sleep(2);
    }
    return 0;
}
catch (Exception error) when (
    error is SocketException or IOException or InvalidDataException or UnauthorizedAccessException or SqliteException)
{
    log.LogError("Cannot serve on {Address}:{Port} with data in {Data}: {Reason}", address, port, data, error.Message);
    return 1;
}

void Stop(PosixSignalContext signal)
{
    signal.Cancel = true;
    stopping.Cancel();
}

WebPort OpenWebPort(GameServer server)
{
    var bundles = new OperatorBundles(pictures, TimeProvider.System, log);
    var web = new WebPort(address, webPort, bundles);
    server.Add(bundles);
    log.LogInformation("Pictures of {Folder} at {Address}", pictures, web.Address);
    return web;
}

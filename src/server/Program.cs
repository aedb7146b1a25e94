using System.Net;
using System.Net.Sockets;
using Microsoft.Extensions.Configuration;
using Microsoft.Extensions.Logging;
using Zorvanta.Server;

// The server alone, so that several games meet here:
//   --port 9933       where it listens
//   --listen ADDRESS  for whom: only this machine, unless an address such as 0.0.0.0 is named
//   --data FOLDER     where accounts and matches are kept
var settings = new ConfigurationBuilder().AddCommandLine(args).Build();
int port = settings.GetValue("port", 9933);
var address = IPAddress.Parse(settings.GetValue("listen", "127.0.0.1")!);
string data = settings.GetValue<string>("data")
    ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "Zorvanta", "server");

using var logging = LoggerFactory.Create(builder => builder.AddSimpleConsole(console => console.SingleLine = true));
var log = logging.CreateLogger("server");
using var stopping = new CancellationTokenSource();
Console.CancelKeyPress += (_, pressed) =>
{
    pressed.Cancel = true;
    stopping.Cancel();
};

using var server = new GameServer(data, TimeProvider.System, log);
try
{
    log.LogInformation("Listening on {Address}:{Port}, data in {Data}", address, server.Listen(address, port), data);
}
catch (SocketException error)
{
    log.LogError("Cannot listen on {Address}:{Port}: {Reason}", address, port, error.Message);
    return 1;
}
log.LogInformation("Type \"maintenance\" to warn the players, Ctrl+C to stop");

int maintenance = 0;
new Thread(() =>
{
    while (Console.ReadLine() is { } line)
    {
        if (line.Trim() == "maintenance") Interlocked.Exchange(ref maintenance, 1);
    }
})
{ IsBackground = true }.Start();

while (!stopping.IsCancellationRequested)
{
    server.Advance();
    if (Interlocked.Exchange(ref maintenance, 0) == 1) server.AnnounceMaintenance();
    Thread.Sleep(2);
}
return 0;

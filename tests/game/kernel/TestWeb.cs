using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Zorvanta.Game.Tests.Kernel;

/// <summary>A web server that answers whatever a test wants, also what no good one would.</summary>
sealed class TestWeb : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);

    public TestWeb()
    {
        listener.Start();
        _ = Task.Run(AnswerAll);
    }

    public string Address => $"http://{listener.LocalEndpoint}";

    /// <summary>What every request gets as its body; none answers that there is nothing.</summary>
    public byte[]? Body { get; set; }

    /// <summary>What every request is redirected to until it asks for just that.</summary>
    public string? Place { get; set; }

    /// <summary>Bytes that are announced and never come.</summary>
    public int Missing { get; set; }

    /// <summary>The last bytes of an answer wait for it.</summary>
    public Task Release { get; set; } = Task.CompletedTask;

    /// <summary>The paths that were asked for.</summary>
    public List<string> Requests { get; } = [];

    public void Dispose() => listener.Dispose();

    async Task AnswerAll()
    {
        while (true)
        {
            Socket caller;
            try
            {
                caller = await listener.AcceptSocketAsync();
            }
            catch (Exception error) when (error is SocketException or ObjectDisposedException)
            {
                return;
            }
            _ = Task.Run(() => Answer(caller));
        }
    }

    async Task Answer(Socket caller)
    {
        using var line = new NetworkStream(caller, ownsSocket: true);
        using var reader = new StreamReader(line);
        string request = await reader.ReadLineAsync() ?? "";
        while (await reader.ReadLineAsync() is { Length: > 0 }) { }
        lock (Requests) Requests.Add(request.Split(' ')[1]);
        byte[] body = Body ?? [];
        string status = Place is { } place && !place.EndsWith(request.Split(' ')[1])
            ? $"302 Found\r\nLocation: {place}" : Body == null ? "404 Not Found" : "200 OK";
        string heading =
            $"HTTP/1.1 {status}\r\nContent-Length: {body.Length + Missing}\r\nConnection: close\r\n\r\n";
        await line.WriteAsync(Encoding.ASCII.GetBytes(heading));
        await line.WriteAsync(body.AsMemory(0, body.Length / 2));
        await Release;
        await line.WriteAsync(body.AsMemory(body.Length / 2));
    }
}

using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Zorvanta.Game.Tests.Kernel;

/// <summary>A web server with answers that the test chooses, including faulty ones.</summary>
sealed class TestWeb : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);

    public TestWeb()
    {
        listener.Start();
        _ = Task.Run(AnswerAll);
    }

    public string Address => $"http://{listener.LocalEndpoint}";

    /// <summary>The body of every answer. Null answers "404 Not Found".</summary>
    public byte[]? Body { get; set; }

    /// <summary>The address to which every request is redirected, except requests for this address itself.</summary>
    public string? Place { get; set; }

    /// <summary>The number of bytes that are announced but never sent.</summary>
    public int Missing { get; set; }

    /// <summary>The second half of each body is sent when this task is complete.</summary>
    public Task Release { get; set; } = Task.CompletedTask;

    /// <summary>The requested paths.</summary>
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
        using var stream = new NetworkStream(caller, ownsSocket: true);
        using var reader = new StreamReader(stream);
        string request = await reader.ReadLineAsync() ?? "";
        while (await reader.ReadLineAsync() is { Length: > 0 }) { }
        lock (Requests) Requests.Add(request.Split(' ')[1]);
        byte[] body = Body ?? [];
        string status = Place is { } place && !place.EndsWith(request.Split(' ')[1])
            ? $"302 Found\r\nLocation: {place}" : Body == null ? "404 Not Found" : "200 OK";
        string heading =
            $"HTTP/1.1 {status}\r\nContent-Length: {body.Length + Missing}\r\nConnection: close\r\n\r\n";
        await stream.WriteAsync(Encoding.ASCII.GetBytes(heading));
        await stream.WriteAsync(body.AsMemory(0, body.Length / 2));
        await Release;
        await stream.WriteAsync(body.AsMemory(body.Length / 2));
    }
}

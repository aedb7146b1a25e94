using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Text;

namespace Zorvanta.Server.Connections;

/// <summary>Turns a request for the WebSocket of the protocol into one.</summary>
static class WebSocketUpgrade
{
    const string RequestLine = "GET /BlueBox/websocket";
    const string KeyHeader = "Sec-WebSocket-Key:";
    const string ProtocolGuid = "258EAFA5-E914-47DA-95CA-C5AB0DC85B11";
    const int LongestRequest = 8192;

    public static async Task<WebSocket> Accept(Stream stream, CancellationToken cancellation)
    {
        string[] request = await ReadRequest(stream, cancellation);
        string? key = request.FirstOrDefault(line => line.StartsWith(KeyHeader, StringComparison.OrdinalIgnoreCase));
        if (!request[0].StartsWith(RequestLine, StringComparison.Ordinal) || key == null)
        {
            await stream.WriteAsync("HTTP/1.1 404 Not Found\r\nContent-Length: 0\r\n\r\n"u8.ToArray(), cancellation);
            throw new IOException("No request for the game's WebSocket.");
        }
        byte[] proof = Encoding.ASCII.GetBytes(key[KeyHeader.Length..].Trim() + ProtocolGuid);
        string accept = Convert.ToBase64String(SHA1.HashData(proof));
        await stream.WriteAsync(Encoding.ASCII.GetBytes(
            "HTTP/1.1 101 Switching Protocols\r\nUpgrade: websocket\r\nConnection: Upgrade\r\n"
                + $"Sec-WebSocket-Accept: {accept}\r\n\r\n"),
            cancellation);
        return WebSocket.CreateFromStream(stream, new WebSocketCreationOptions { IsServer = true });
    }

    // Byte by byte: what follows the empty line already belongs to the WebSocket.
    static async Task<string[]> ReadRequest(Stream stream, CancellationToken cancellation)
    {
        var request = new StringBuilder();
        byte[] next = new byte[1];
        while (request.Length < LongestRequest && await stream.ReadAsync(next, cancellation) == 1)
        {
            request.Append((char)next[0]);
            if (next[0] == '\n' && request.ToString().EndsWith("\r\n\r\n", StringComparison.Ordinal))
                return request.ToString().Split("\r\n");
        }
        throw new IOException("No complete request.");
    }
}

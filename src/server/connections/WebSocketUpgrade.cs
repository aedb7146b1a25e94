/*
 * Performs the server's half of the WebSocket handshake on a raw stream, without an HTTP server.
 * Accept has ReadRequest collect the request up to its empty line, checks path and key, answers,
 * and wraps the same stream in a WebSocket. Each failure ends in an exception, and closing the
 * stream is left to the caller.
 */
using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Text;

namespace Zorvanta.Server.Connections;

/// <summary>Accepts a client's HTTP request to open a WebSocket.</summary>
static class WebSocketUpgrade
{
    /// <summary>
    /// Only the beginning is compared, so a query after the path is accepted too.
    /// </summary>
    const string RequestLine = "GET /BlueBox/websocket";
    const string KeyHeader = "Sec-WebSocket-Key:";
    /// <summary>
    /// Fixed by the WebSocket standard. Clients compute the same hash and refuse a different
    /// answer.
    /// </summary>
    const string ProtocolGuid = "258EAFA5-E914-47DA-95CA-C5AB0DC85B11";
    const int LongestRequest = 8192;

    static ReadOnlySpan<byte> EmptyLine => "\r\n\r\n"u8;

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
        // As the server, it expects masked frames and sends its own unmasked.
        return WebSocket.CreateFromStream(stream, new WebSocketCreationOptions { IsServer = true });
    }

    /// <summary>Reads the request. Clients send nothing after its empty line until they have the answer.</summary>
    static async Task<string[]> ReadRequest(Stream stream, CancellationToken cancellation)
    {
        byte[] request = new byte[LongestRequest];
        int length = 0;
        // Ends without a result when the buffer is full or the client stops sending; both lead to
        // the exception below.
        while (length < request.Length && await stream.ReadAsync(request.AsMemory(length), cancellation) is > 0 and var count)
        {
            // The earlier bytes have been searched, but the empty line may have begun there.
            int from = Math.Max(0, length - EmptyLine.Length + 1);
            // Grows only after the search start is set: with 100 bytes read before, the search
            // begins at 97 and finds an empty line whose last byte is the 101st.
            length += count;
            int end = request.AsSpan(from..length).IndexOf(EmptyLine);
            if (end < 0) continue;
            // Bytes after the empty line would stay in this buffer, and the WebSocket, which reads
            // from the stream, would miss them.
            if (from + end + EmptyLine.Length < length) break;
            return Encoding.ASCII.GetString(request, 0, length).Split("\r\n");
        }
        throw new IOException("No complete request.");
    }
}

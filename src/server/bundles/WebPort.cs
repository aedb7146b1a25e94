using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Zorvanta.Contract.Bundles;
using Zorvanta.Server.Connections;

namespace Zorvanta.Server.Bundles;

/// <summary>Serves the operator's pictures to clients by HTTP, and nothing else.</summary>
public sealed class WebPort : IDisposable
{
    /// <summary>
    /// How many bytes are sent at a time. A client that doesn't read its answer takes no more memory than this.
    /// </summary>
    const int Piece = 65536;

    /// <summary>Allows fewer connections than the game's port, which needs the system's handles more.</summary>
    readonly Callers callers = new(most: 500, mostFromOnePlace: 100);

    readonly WebApplication web;

    /// <param name="port">The port, or 0 for any free one.</param>
    /// <exception cref="IOException">The port is taken.</exception>
    public WebPort(IPAddress address, int port, OperatorBundles bundles)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().UseSockets(sockets =>
        {
            sockets.MaxReadBufferSize = Piece;
            sockets.CreateBoundListenSocket = place =>
            {
                var listener = SocketTransportOptions.CreateDefaultBoundListenSocket(place);
                Door.LimitBuffers(listener);
                return listener;
            };
        }).ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Limits.KeepAliveTimeout = kestrel.Limits.RequestHeadersTimeout = Door.Patience;
            kestrel.Listen(address, port, listener => listener.Use(next => caller => Welcome(caller, next)));
        });
        web = builder.Build();
        web.Run(request => Answer(request, bundles));
        web.StartAsync().GetAwaiter().GetResult();
        Address = new(web.Urls.Single());
    }

    public Uri Address { get; }

    public void Dispose() => web.DisposeAsync().AsTask().GetAwaiter().GetResult();

    async Task Welcome(ConnectionContext caller, ConnectionDelegate next)
    {
        using var patience = new CancellationTokenSource();
        using var ending = patience.Token.Register(caller.Abort);
        callers.Add(Origins.PlaceOf(((IPEndPoint)caller.RemoteEndPoint!).Address), patience);
        try
        {
            await next(caller);
        }
        finally
        {
            callers.Remove(patience);
        }
    }

    static async Task Answer(HttpContext request, OperatorBundles bundles)
    {
        var answer = request.Response;
        if (!HttpMethods.IsGet(request.Request.Method) || BundleFile.FindName(request.Request.Path) is not { } name
            || bundles.Find(name) is not { } bundle)
        {
            answer.StatusCode = StatusCodes.Status404NotFound;
            return;
        }
        answer.ContentType = "application/zip";
        answer.ContentLength = bundle.Length;
        for (int sent = 0; sent < bundle.Length; sent += Piece)
            await answer.Body.WriteAsync(bundle.AsMemory(sent, Math.Min(Piece, bundle.Length - sent)), request.RequestAborted);
    }
}

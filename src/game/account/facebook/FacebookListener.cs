using System.Collections.Specialized;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Zorvanta.Game.Account;

/// <summary>
/// Receives the answer of a Facebook dialog. At its end, the dialog redirects the player's browser to a port of this computer.
/// </summary>
sealed class FacebookListener : IDisposable
{
    readonly HttpListener listener = new();
    readonly string state;
    readonly byte[] page;

    /// <param name="state">Only an answer that contains this is accepted, because other pages in the browser could also send
    /// requests.</param>
    /// <param name="text">The text that the browser shows at the end.</param>
    public FacebookListener(string state, string text)
    {
        this.state = state;
        page = Encoding.UTF8.GetBytes(
            $"""<!doctype html><meta charset="utf-8"><title>Zorvanta</title><p>{WebUtility.HtmlEncode(text)}</p>""");
        Address = $"http://localhost:{FindFreePort()}/";
        listener.Prefixes.Add(Address);
        listener.Start();
        Answer = WaitForAnswer();
    }

    public string Address { get; }

    /// <summary>The parameters that the dialog has added to the address. Fails if this object is disposed before.</summary>
    public Task<NameValueCollection> Answer { get; }

    public void Dispose() => listener.Close();

    static int FindFreePort()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }

    async Task<NameValueCollection> WaitForAnswer()
    {
        while (true)
        {
            var call = await listener.GetContextAsync().ConfigureAwait(false);
            var answer = call.Request.QueryString;
            bool isAnswer = answer["state"] == state;
            call.Response.StatusCode = (int)(isAnswer ? HttpStatusCode.OK : HttpStatusCode.NotFound);
            call.Response.ContentType = "text/html; charset=utf-8";
            try
            {
                call.Response.Close(isAnswer ? page : [], willBlock: true);
            }
            catch (HttpListenerException)
            {
                // The browser has closed the page already.
            }
            if (isAnswer) return answer;
        }
    }
}

using System.Diagnostics;
using System.Net;
using System.Text;

namespace Zorvanta.Game.Kernel;

public sealed class HttpGateaway(TaskWaiter tasks, Log log) : IHttpGateaway
{
    const int LargestText = 100_000, MostRedirects = 5;

    /// <summary>Whoever says nothing for so long says nothing more.</summary>
    static readonly TimeSpan LongestSilence = TimeSpan.FromSeconds(8);

    /// <summary>Enough for the largest file over a slow line; one that drips for ever would never be tried again.</summary>
    static readonly TimeSpan LongestFetch = TimeSpan.FromMinutes(5);

    /// <summary>One for the whole program, as it keeps its connections. Few games ever need it.</summary>
    static readonly Lazy<HttpClient> Web = new(() => new(new SocketsHttpHandler
    {
        // The player's own network is open to the game: a server may redirect it only to itself, see Ask.
        AllowAutoRedirect = false,
    })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    });

    public void Get(string url, Action<string> callback) => tasks.Await(GetText(url), task =>
    {
        if (task.IsCompletedSuccessfully) callback(task.Result);
        else log.Warning($"WWW Error: {task.Exception?.InnerException?.Message}");
    });

    public async Task<byte[]> Fetch(Uri address, int most, IProgress<float>? progress)
    {
        using var silence = new CancellationTokenSource(LongestSilence);
        try
        {
            return await Read(address, most, progress, silence).ConfigureAwait(false);
        }
        catch (Exception error)
        {
            string reason = error is OperationCanceledException ? "It doesn't answer." : error.Message;
            throw new IOException($"WWW download had an error [{address}]: {reason}", error);
        }
    }

    static async Task<byte[]> Read(Uri address, int most, IProgress<float>? progress, CancellationTokenSource silence)
    {
        long began = Stopwatch.GetTimestamp();
        using var answer = await Ask(address, silence.Token).ConfigureAwait(false);
        answer.EnsureSuccessStatusCode();
        using var body = await answer.Content.ReadAsStreamAsync(silence.Token).ConfigureAwait(false);
        using var read = new MemoryStream();
        byte[] buffer = new byte[81920];
        while (await body.ReadAsync(buffer, silence.Token).ConfigureAwait(false) is > 0 and int count)
        {
            silence.CancelAfter(LongestSilence);
            if (read.Length + count > most) throw new IOException("It is too large.");
            if (Stopwatch.GetElapsedTime(began) > LongestFetch) throw new IOException("It is too slow.");
            read.Write(buffer, 0, count);
            if (answer.Content.Headers.ContentLength is > 0 and long length) progress?.Report((float)read.Length / length);
        }
        return read.ToArray();
    }

    /// <summary>Follows redirects on the same host.</summary>
    static async Task<HttpResponseMessage> Ask(Uri address, CancellationToken isSilent)
    {
        for (int redirects = 0; ; redirects++)
        {
            var answer = await Web.Value.GetAsync(address, HttpCompletionOption.ResponseHeadersRead, isSilent)
                .ConfigureAwait(false);
            if (redirects == MostRedirects || answer is not { StatusCode: >= (HttpStatusCode)300 and < (HttpStatusCode)400 }
                || answer.Headers.Location is not { } place) return answer;
            var next = new Uri(address, place);
            if (next.Host != address.Host || next.Scheme != address.Scheme && next.Scheme != Uri.UriSchemeHttps) return answer;
            answer.Dispose();
            address = next;
        }
    }

    // An address that is none fails like a server that doesn't answer.
    async Task<string> GetText(string url) =>
        Encoding.UTF8.GetString(await Fetch(new Uri(url), LargestText, null).ConfigureAwait(false));
}

using System.Diagnostics;
using System.Net;
using System.Text;

namespace Zorvanta.Game.Kernel;

public sealed class HttpGateaway(TaskWaiter tasks, Log log) : IHttpGateaway
{
    /// <summary>Size limit in bytes.</summary>
    const int LargestText = 100_000, LargestAnswer = 1_000_000;

    const int MostRedirects = 5;

    /// <summary>How long a download may stall before it is given up.</summary>
    static readonly TimeSpan LongestSilence = TimeSpan.FromSeconds(8);

    /// <summary>
    /// Upper limit for one download. Without it, a server that sends a byte now and then would block the next attempt.
    /// </summary>
    static readonly TimeSpan LongestFetch = TimeSpan.FromMinutes(5);

    /// <summary>One client for the whole program, because it keeps connections open. Few games ever need it.</summary>
    static readonly Lazy<HttpClient> Web = new(() => new(new SocketsHttpHandler
    {
        // The game reaches the player's own network, so a server may redirect it only to itself: see Open.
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

    public Task<byte[]> Fetch(Uri address, int most, IProgress<float>? progress) =>
        Read(address, isSilent => Open(address, isSilent), most, progress);

    public async Task<string> Ask(Uri address, IReadOnlyDictionary<string, string>? form)
    {
        using var question = new HttpRequestMessage(form == null ? HttpMethod.Get : HttpMethod.Post, address)
        {
            Content = form == null ? null : new FormUrlEncodedContent(form),
        };
        return Encoding.UTF8.GetString(await Read(
            address, isSilent => Web.Value.SendAsync(question, HttpCompletionOption.ResponseHeadersRead, isSilent),
            LargestAnswer, null).ConfigureAwait(false));
    }

    static async Task<byte[]> Read(
        Uri address, Func<CancellationToken, Task<HttpResponseMessage>> open, int most, IProgress<float>? progress)
    {
        long began = Stopwatch.GetTimestamp();
        using var silence = new CancellationTokenSource(LongestSilence);
        try
        {
            using var answer = await open(silence.Token).ConfigureAwait(false);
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
        catch (Exception error)
        {
            // The query may contain a secret.
            string page = address.GetLeftPart(UriPartial.Path);
            string reason = error is OperationCanceledException ? "It doesn't answer." : error.Message;
            throw new IOException($"WWW download had an error [{page}]: {reason}", error);
        }
    }

    /// <summary>Follows redirects on the same host.</summary>
    static async Task<HttpResponseMessage> Open(Uri address, CancellationToken isSilent)
    {
        for (int redirects = 0; ; redirects++)
        {
            var answer = await Web.Value.GetAsync(address, HttpCompletionOption.ResponseHeadersRead, isSilent)
                .ConfigureAwait(false);
            bool isRedirect = answer.StatusCode is >= (HttpStatusCode)300 and < (HttpStatusCode)400;
            var next = isRedirect && answer.Headers.Location is { } place ? new Uri(address, place) : null;
            bool isSafe = next?.Host == address.Host && (next.Scheme == address.Scheme || next.Scheme == Uri.UriSchemeHttps);
            if (!isSafe || redirects == MostRedirects) return answer.EnsureSuccessStatusCode();
            answer.Dispose();
            address = next!;
        }
    }

    // Async, so that an invalid address also fails the task instead of throwing at once.
    async Task<string> GetText(string url) =>
        Encoding.UTF8.GetString(await Fetch(new Uri(url), LargestText, null).ConfigureAwait(false));
}

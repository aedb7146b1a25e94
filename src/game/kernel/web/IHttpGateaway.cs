namespace Zorvanta.Game.Kernel;

/// <summary>Sends web requests.</summary>
public interface IHttpGateaway
{
    /// <summary>Passes the text of the answer to the callback. A failed request is only logged.</summary>
    void Get(string url, Action<string> callback);

    /// <summary>Downloads a file. May be called from any thread.</summary>
    /// <param name="most">The size limit in bytes. The task fails for a larger file.</param>
    /// <param name="progress">Receives the progress from 0 to 1.</param>
    Task<byte[]> Fetch(Uri address, int most, IProgress<float>? progress = null);

    /// <summary>
    /// Sends a request to a web service and returns the text of its answer, even if the status is an error. May be called from
    /// any thread.
    /// </summary>
    /// <param name="form">The form to send by POST; null for a GET request.</param>
    Task<string> Ask(Uri address, IReadOnlyDictionary<string, string>? form = null);
}

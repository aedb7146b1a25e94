namespace Zorvanta.Game.Kernel;

/// <summary>Fetches what is on the web.</summary>
public interface IHttpGateaway
{
    /// <summary>Hands over the answer's text. A request that fails is logged, and calls nobody back.</summary>
    void Get(string url, Action<string> callback);

    /// <summary>Fetches a file, from any thread.</summary>
    /// <param name="most">The task fails for a file of more bytes.</param>
    /// <param name="progress">Hears from 0 to 1 how much is here.</param>
    Task<byte[]> Fetch(Uri address, int most, IProgress<float>? progress = null);

    /// <summary>Asks a service, from any thread, and returns the text of its answer, also of one that refuses.</summary>
    /// <param name="form">Sent with the question, which is a GET without one.</param>
    Task<string> Ask(Uri address, IReadOnlyDictionary<string, string>? form = null);
}

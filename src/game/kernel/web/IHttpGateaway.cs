namespace Zorvanta.Game.Kernel;

/// <summary>Fetches texts from the web.</summary>
public interface IHttpGateaway
{
    /// <summary>Hands the callback the answer's text. A request that fails is logged and never calls back.</summary>
    void Get(string url, Action<string> callback);
}

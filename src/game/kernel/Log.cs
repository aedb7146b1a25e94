using Microsoft.Extensions.Logging;
using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Kernel;

/// <summary>Writes errors and warnings to the program's log. Traces only appear in the developer console.</summary>
public sealed class Log(ILogger logger)
{
    /// <summary>Sent with each trace, for the developer console.</summary>
    public Signal<string> Traced { get; } = new();

    public void Error(object? error)
    {
        if (error != null) logger.LogError("[ERROR] {Error}", error);
    }

    public void Warning(object? warning)
    {
        if (warning != null) logger.LogWarning("[WARNING] {Warning}", warning);
    }

    public void Trace(string text) => Traced.Send(text);

    /// <summary>Runs a callback. An error in it is logged and doesn't reach the caller.</summary>
    public void Guard(Action callback)
    {
        try
        {
            callback();
        }
        catch (Exception error)
        {
            Error(error);
        }
    }
}

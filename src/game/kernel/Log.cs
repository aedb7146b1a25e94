using Microsoft.Extensions.Logging;
using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Kernel;

/// <summary>Errors and warnings go to the program's log, traces only to the developer console while it is open to one.</summary>
public sealed class Log(ILogger logger)
{
    public ILogger Logger => logger;

    /// <summary>The developer console listens here.</summary>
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

    /// <summary>Runs a callback that may not stop its caller: an error in it is logged.</summary>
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

namespace Zorvanta.Game.Net;

/// <summary>
/// Names the events by which the server's messages reach their commands. Each context has one of its own, which refuses to
/// name a code twice: two commands would answer the same message.
/// </summary>
public sealed class EventGenerator
{
    const string EventPrefix = "EVENT_GENERATOR_PREFIX_";

    readonly HashSet<string> cmdList = [];

    /// <summary>The event's name, for those who dispatch it.</summary>
    public static string NameOf(string cmd) => EventPrefix + cmd;

    public string GenerateExtensionEvent(string cmd) => cmdList.Add(cmd)
        ? NameOf(cmd)
        : throw new InvalidOperationException(
            $"[EventGenerator] There are 2 extension responses with the same ({cmd}). Please check CoreContext.MapCommands ");
}

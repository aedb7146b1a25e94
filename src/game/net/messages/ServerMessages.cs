using System.Text.Json;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Net;

/// <summary>Passes each message from the server to the handler of its code.</summary>
public sealed class ServerMessages(ISfsSerializer sfsSerializer, Log log)
{
    readonly Dictionary<string, (string Name, Action<SfsObject> Handle)> handlers = [];

    /// <summary>
    /// Handles a message. Errors are only logged. A message without a handler is ignored, such as one that arrives after its
    /// match has ended.
    /// </summary>
    public void Receive(string code, SfsObject body)
    {
        if (!handlers.TryGetValue(code, out var handler))
        {
            log.Trace($"There is no handler for the server's message \"{code}\".");
            return;
        }
        try
        {
            handler.Handle(body);
        }
        catch (Exception error) when (error is SfsException or InvalidDataException or JsonException)
        {
            log.Warning($"The server's message \"{code}\" makes no sense and is ignored: {error.Message}");
        }
        catch (Exception error)
        {
            log.Error($"The server's message \"{code}\" could not be handled: {error}");
        }
    }

    internal void Bind(Context context, string code, string name, Action<SfsObject> handle)
    {
        if (!handlers.TryAdd(code, ($"{name} in {context.Name}", handle)))
        {
            throw new InvalidOperationException(
                $"There are 2 extension responses with the same ({code}): {handlers[code].Name} and {name} in {context.Name}.");
        }
        context.Removed.Add(() => handlers.Remove(code));
    }

    internal T Read<T>(SfsObject body) where T : notnull, new() =>
        body is T asItCame ? asItCame : sfsSerializer.Deserialize(new T(), body);
}

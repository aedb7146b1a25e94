using System.Text.Json;
using Zorvanta.Game.Kernel;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Account;

/// <summary>Deserializes the parts of the server's answer to a log-in. An unreadable part is replaced by an empty one.</summary>
public sealed class LoginParts(ISerializer serializer, Log log)
{
    public T Read<T>(string? text) where T : new()
    {
        try
        {
            return serializer.Deserialize<T>(text ?? "");
        }
        catch (JsonException error)
        {
            log.Warning($"The log-in answer has no {typeof(T).Name}: {error.Message}");
            return new();
        }
    }
}

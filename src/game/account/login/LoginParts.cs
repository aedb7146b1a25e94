using System.Text.Json;
using Zorvanta.Game.Kernel;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Account;

/// <summary>Reads the parts of the server's answer to a log-in. One that can't be read costs the player that part alone.</summary>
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

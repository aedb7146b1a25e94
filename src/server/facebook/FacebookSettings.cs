using System.Text.Json;
using Zorvanta.Contract.Account;

namespace Zorvanta.Server.Facebook;

/// <summary>The operator's application at Facebook. The secret stays in the operator's file and in this program.</summary>
public sealed record FacebookSettings(string App, string Secret, string ClientToken)
{
    /// <summary>What the games are told of it.</summary>
    internal FacebookApplication Application { get; } = new() { App = App, ClientToken = ClientToken };

    /// <exception cref="InvalidDataException">The file doesn't say all that it should.</exception>
    /// <exception cref="IOException"/>
    public static FacebookSettings Read(string file)
    {
        try
        {
            var settings = JsonSerializer.Deserialize<FacebookSettings>(File.ReadAllText(file), JsonSerializerOptions.Web);
            if (settings is { App.Length: > 0, Secret.Length: > 0, ClientToken.Length: > 0 }) return settings;
        }
        catch (JsonException)
        {
            // Its message could quote the secret.
        }
        throw new InvalidDataException(
            $$"""{{file}} should look like this: {"app": "…", "secret": "…", "clientToken": "…"}""");
    }

    /// <summary>Without the secret, wherever it is written.</summary>
    public override string ToString() => App;
}

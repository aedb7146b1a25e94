using System.Text.Json;
using Zorvanta.Contract.Account;

namespace Zorvanta.Server.Facebook;

/// <summary>The operator's application at Facebook. The secret is never sent to clients or logged.</summary>
public sealed record FacebookSettings(string App, string Secret, string ClientToken)
{
    /// <summary>The part that clients get.</summary>
    internal FacebookApplication Application { get; } = new() { App = App, ClientToken = ClientToken };

    /// <exception cref="InvalidDataException">Something is missing in the file.</exception>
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
            // Ignore the exception: its message could contain the secret.
        }
        throw new InvalidDataException(
            $$"""{{file}} should look like this: {"app": "…", "secret": "…", "clientToken": "…"}""");
    }

    /// <summary>Leaves out the secret, so that it can't get into a log.</summary>
    public override string ToString() => App;
}

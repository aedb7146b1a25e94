using System.Text.Json.Serialization;

namespace Zorvanta.Contract.Account;

/// <summary>The operator's application at Facebook, as far as games may know it.</summary>
public sealed record FacebookApplication
{
    [JsonPropertyName("app")] public string App { get; init; } = "";

    /// <summary>Lets a program ask Facebook in the application's name for a log-in, and for no more.</summary>
    [JsonPropertyName("clientToken")] public string ClientToken { get; init; } = "";
}

using System.Text.Json.Serialization;

namespace Zorvanta.Contract.Account;

/// <summary>The operator's application at Facebook, without its secrets.</summary>
public sealed record FacebookApplication
{
    [JsonPropertyName("app")] public string App { get; init; } = "";

    /// <summary>Lets a client ask Facebook for a log-in in the name of the application, and nothing else.</summary>
    [JsonPropertyName("clientToken")] public string ClientToken { get; init; } = "";
}


namespace Zorvanta.Game.Net;

/// <summary>The data for a log-in with a password or a token. If all texts are empty, it creates a new guest.</summary>
public sealed record LoginInfo(string Username, string Password, string SessionToken);


namespace Zorvanta.Game.Net;

/// <summary>Who logs in: by password, by token, or as a new guest when all texts are empty.</summary>
public sealed record LoginInfo(string Username, string Password, string SessionToken);

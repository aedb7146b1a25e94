namespace Zorvanta.Server.Accounts;

/// <summary>Somebody who can come back: by name and password, or by a token.</summary>
public sealed record Account(long Id, string Name, string? Email);

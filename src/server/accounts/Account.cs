namespace Zorvanta.Server.Accounts;

/// <summary>A stored player, who logs in by name and password or by a token.</summary>
public sealed record Account(long Id, string Name, string? Email);

namespace Zorvanta.Contract.Account;

/// <summary>
/// Marks a message that contains a password or a token. It may only be sent over an encrypted or local connection.
/// </summary>
public interface IConfidential;

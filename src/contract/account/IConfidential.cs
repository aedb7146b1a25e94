namespace Zorvanta.Contract.Account;

/// <summary>Marks a message with a password or a token in it: it travels only where nobody can listen.</summary>
public interface IConfidential;

namespace Zorvanta.Protocol;

/// <summary>Bytes, text or a value that the protocol does not allow.</summary>
public sealed class SfsException(string message, Exception? inner = null) : Exception(message, inner);

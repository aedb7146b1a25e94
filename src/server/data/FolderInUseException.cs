namespace Zorvanta.Server.Data;

public sealed class FolderInUseException(string message, Exception inner) : IOException(message, inner);

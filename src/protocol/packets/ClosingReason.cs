namespace Zorvanta.Protocol;

/// <summary>Why the server closes a connection, as sent with <see cref="SystemAction.Closing"/>.</summary>
public enum ClosingReason : byte
{
    Idle = 0,
    Kick = 1,
    Ban = 2,
    Manual = 3,
    Unknown = 4,
}

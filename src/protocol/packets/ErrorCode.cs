namespace Zorvanta.Protocol;

/// <summary>Why the server refuses a request of the system controller.</summary>
public enum ErrorCode : short
{
    NoSuchZone = 1,
    AlreadyLoggedIn = 6,
    AlreadyInRoom = 19,
    RoomFull = 20,
    NoSuchRoom = 22,
}

namespace Zorvanta.Protocol;

/// <summary>What a message of the system controller is about.</summary>
public enum SystemAction : short
{
    Handshake = 0,
    Login = 1,
    Logout = 2,
    JoinRoom = 4,
    Talk = 7,
    RoomVariables = 11,
    UserVariables = 12,
    LeaveRoom = 14,
    Lag = 29,
    UserEntered = 1000,
    UserGone = 1002,
    UserLeft = 1004,
    Closing = 1005,
}

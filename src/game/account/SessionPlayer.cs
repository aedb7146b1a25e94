using Zorvanta.Contract.Players;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Account;

/// <summary>The player at this device.</summary>
/// <param name="sessionToken">Logs in again; empty for guests, whom the server forgets with the connection.</param>
public sealed class SessionPlayer(PlayerDto record, string zone, string sessionToken = "") : Player(record, zone)
{
    public string SessionToken => sessionToken;

    public bool IamGuest() => sessionToken.Length == 0;
}

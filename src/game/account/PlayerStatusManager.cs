using Zorvanta.Contract.Players;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Account;

/// <summary>Reports the player's status to the server, which shows it to others.</summary>
public sealed class PlayerStatusManager(ISession session, ISmartfoxServerMediator server)
{
    public void UpdateIdleStatus() => Update(PlayerStatusDto.IDLE);

    public void UpdateOnlineMatchStatus() => Update(PlayerStatusDto.ONLINE_MATCH);

    public void UpdateOfflineMatchStatus() => Update(PlayerStatusDto.OFFLINE_MATCH);

    void Update(string status)
    {
        if (session.Player is not { } player || player.IamGuest() || player.PlayerStatus.status == status) return;
        player.UpdatePlayerStatus(status);
        server.RequestUpdatePlayerStatus(new() { Status = status });
    }
}

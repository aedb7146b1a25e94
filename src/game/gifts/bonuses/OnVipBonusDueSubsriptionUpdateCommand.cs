using Zorvanta.Contract.Economy;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Gifts;

/// <summary>
/// Called when the player has become a VIP and gets the first VIP bonus. At a table, it appears when the player is back in the
/// lobby.
/// </summary>
public sealed class OnVipBonusDueSubsriptionUpdateCommand(ISession session, HomeGreetings greetings)
    : MessageCommand<VipBonusDueSubsriptionResponse>
{
    protected override void Run(VipBonusDueSubsriptionResponse message)
    {
        session.Player?.ReceiveVipBonus(message.VipBonus);
        if (greetings.IsPlayerHere) greetings.Greet();
    }
}

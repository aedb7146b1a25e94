using Zorvanta.Contract.Economy;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Gifts;

/// <summary>
/// The player has just become VIP, which brings him a first bonus. At a table he is left in peace, and hears of it at home.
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

using Zorvanta.Contract.Economy;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Gifts;

/// <summary>
/// Offers the bonuses again when a new day begins while the player is connected. At a table, they appear when the player is back
/// in the lobby.
/// </summary>
public sealed class OnDayBeginsCommand(ISession session, HomeGreetings greetings) : MessageCommand<DayBeginsResponse>
{
    protected override void Run(DayBeginsResponse message)
    {
        session.Player?.BeginDay(message);
        if (greetings.IsPlayerHere) greetings.Greet();
    }
}

using Zorvanta.Contract.Economy;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Gifts;

/// <summary>Whoever stays over midnight is greeted as if he had come anew; at a table, when he is home again.</summary>
public sealed class OnDayBeginsCommand(ISession session, HomeGreetings greetings) : MessageCommand<DayBeginsResponse>
{
    protected override void Run(DayBeginsResponse message)
    {
        session.Player?.BeginDay(message);
        if (greetings.IsPlayerHere) greetings.Greet();
    }
}

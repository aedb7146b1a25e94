using Zorvanta.Contract;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

/// <summary>Catches up with a running match. Without an answer in time the connection is tried anew.</summary>
public sealed class MatchHandleResyncronizeCommand(Resyncronizer resyncronizer, IMatchServer server, MyTimer timer) : Command
{
    const int AnswerTime = 10_000;

    public override void Execute()
    {
        resyncronizer.StartResyncronize();
        timer.SetTimeout(() =>
        {
            if (resyncronizer.IsResyncronizing()) server.Disconnect(DisconnectionTypes.GAME_ERROR);
        }, AnswerTime);
    }
}

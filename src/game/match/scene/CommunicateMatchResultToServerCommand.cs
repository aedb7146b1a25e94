using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

public sealed class CommunicateMatchResultToServerCommand(IMatchServer server, IFXManager fxManager) : Command
{
    public override void Execute()
    {
        var (result, match) = (MatchFinishInfo)Data!;
        if (match.IsOffline()) return;
        server.RequestMatchResult(new MatchResultRequest
        {
            FirstPositionNames = Names(result.FirstPositionPlayers),
            SecondPositionNames = Names(result.SecondPositionPlayers),
        });
        fxManager.Stop(FXConst.TIME_RUNNING_OUT);
    }

    static List<string> Names(IEnumerable<GamePlayer> players) => [.. players.Select(player => player.Username)];
}

using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

/// <summary>The server's word on the last match that has ended: what it has booked is what the player is told.</summary>
public sealed class MatchEndings(Dispatcher dispatcher)
{
    MatchEndedResponse? last;

    public void Add(MatchEndedResponse ended)
    {
        last = ended;
        dispatcher.Dispatch(GameFlowEvents.SERVER_ENDED_MATCH);
    }

    /// <summary>None while the match goes on.</summary>
    public MatchEndedResponse? Find(AbstractMatch match) => last?.MatchId == match.Id ? last : null;
}

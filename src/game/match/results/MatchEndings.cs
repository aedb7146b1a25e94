using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

/// <summary>The server's word on the last match that has ended: what it has booked is what the player is told.</summary>
public sealed class MatchEndings
{
    MatchEndedResponse? last;

    public Signal Added { get; } = new();

    public void Add(MatchEndedResponse ended)
    {
        last = ended;
        Added.Send();
    }

    /// <summary>None while the match goes on.</summary>
    public MatchEndedResponse? Find(AbstractMatch match) => last?.MatchId == match.Id ? last : null;
}

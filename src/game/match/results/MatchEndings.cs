using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

/// <summary>Keeps the server's result of the last match. The player is shown exactly what the server has booked.</summary>
public sealed class MatchEndings
{
    MatchEndedResponse? last;

    public Signal Added { get; } = new();

    public void Add(MatchEndedResponse ended)
    {
        last = ended;
        Added.Send();
    }

    /// <summary>Returns the server's result of a match; null while the match is running.</summary>
    public MatchEndedResponse? Find(AbstractMatch match) => last?.MatchId == match.Id ? last : null;
}

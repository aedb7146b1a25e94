using Zorvanta.Contract.Match;

namespace Zorvanta.Game.Match;

/// <summary>What a finished match earns its players.</summary>
public interface IFinishMatchCalculator
{
    IMatchCalculation Calculate(MatchFinishInfo matchFinishInfo);

    /// <summary>The points of a position, counted from 0.</summary>
    int CalculateScore(IVenue venue, bool isOffline, bool isCouples, int numPlayers, bool isDraw, int positionIndex);
}

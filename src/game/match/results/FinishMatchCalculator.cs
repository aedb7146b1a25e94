using Zorvanta.Contract.Match;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Match;

/// <summary>What a finished match earns its players.</summary>
public sealed class FinishMatchCalculator
{
    public MatchCalculation Calculate(MatchFinishInfo matchFinishInfo)
    {
        var (result, match) = matchFinishInfo;
        var calculation = new MatchCalculation();
        // An offline match earns nothing, and a match without a known venue has no stake to earn by.
        if (match.IsOffline() || match.Venue is not { } venue) return calculation;

        int numPlayers = match.PlayersMode?.GetNumberPlayers() ?? match.Players.Count;
        bool isCouples = match.IsCouplesMode();
        int winnersCoins = MatchEarnings.FirstPositionCoins(venue.Bet, numPlayers, isCouples, result.IsDraw());
        IReadOnlyList<GamePlayer>[] positions =
            [result.FirstPositionPlayers, result.SecondPositionPlayers, result.ThirdPositionPlayers, result.FourthPositionPlayers];
        for (int position = 0; position < positions.Length; position++)
            foreach (var player in positions[position])
                calculation.Add(player,
                    CalculateScore(venue, isOffline: false, isCouples, numPlayers, result.IsDraw(), position),
                    position == 0 ? winnersCoins : 0);
        return calculation;
    }

    /// <summary>The points of a position, counted from 0.</summary>
    public int CalculateScore(Venue venue, bool isOffline, bool isCouples, int numPlayers, bool isDraw, int positionIndex) =>
        isOffline ? 0 : MatchEarnings.Points(venue.Bet, numPlayers, isCouples, isDraw, positionIndex);
}

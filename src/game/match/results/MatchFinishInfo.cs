using Zorvanta.Contract.Match;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Match;

/// <summary>A finished match and its result.</summary>
public sealed record MatchFinishInfo(MatchResult MatchResult, AbstractMatch Match)
{
    /// <summary>Whom the venue has given all points of the day before.</summary>
    public string? PlayerWithoutPoints { get; init; }

    /// <summary>Whether a player came first alone: after a draw nobody has won.</summary>
    public bool HasWon(Player? player) =>
        !MatchResult.IsDraw() && MatchResult.FirstPositionPlayers.Any(first => first.Username == player?.Username);

    /// <summary>What the match pays a player: nothing on one device, and nothing to somebody who didn't play.</summary>
    public (int Coins, int Points) GetEarnings(Player player)
    {
        bool isFirst = Has(MatchResult.FirstPositionPlayers);
        if (Match.IsOffline() || Match.Venue is not { } venue || !isFirst && !Has(MatchResult.SecondPositionPlayers))
            return (0, 0);

        int seats = Match.Players.Count;
        bool isCouples = Match.IsCouplesMode(), isDraw = MatchResult.IsDraw();
        return (isFirst ? MatchEarnings.FirstPositionCoins(venue.Bet, seats, isCouples, isDraw) : 0,
            player.Username == PlayerWithoutPoints ? 0
                : MatchEarnings.Points(venue.Bet, seats, isCouples, isDraw, isFirst ? 0 : 1));

        bool Has(IEnumerable<GamePlayer> players) => players.Any(other => other.Username == player.Username);
    }
}

using SkiaSharp;
using Zorvanta.Contract.Match;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>The result of a match as a word and a colour.</summary>
sealed record MatchOutcome(Func<string> Text, SKColor Color)
{
    /// <param name="whose">The player for whom it is a win or a loss. Null if it is seen from no side.</param>
    public static MatchOutcome Of(MatchInfo match, Player? whose)
    {
        if (match.IsOpen) return new(() => Trans.MatchesList.live, Palette.Green);
        if (match.IsInvalid || match.MatchResult is not { } result) return new(() => Trans.MatchesList.cancelled, Palette.Faint);
        if (result.IsDraw()) return new(() => Trans.Winner.DRAW, Palette.Blue);
        if (whose == null) return new(() => "vs", Palette.Brass);
        return HasWon(match, whose)
            ? new(() => Trans.MatchesList.won, Palette.Green)
            : new(() => Trans.MatchesList.lost, Palette.Red);
    }

    public static bool HasWon(MatchInfo match, Player player) =>
        !match.IsOpen && match.MatchResult is { } result && !result.IsDraw()
        && (result.firstPositionIds.Count > 0
            ? result.firstPositionIds.Contains(player.UserId) : result.firstPositionNames.Exists(player.IsCalled));

    /// <summary>Returns the points that a player got in the match, as a text. It is empty while the match runs.</summary>
    public static string PointsOf(MatchInfo match, Player player)
    {
        if (match.IsOpen) return "";
        if (match.IsInvalid || match.IsCheat || match.MatchResult is not { } result) return "-";
        if (match.Points.TryGetValue(player.UserId, out int booked)) return Trans.Winner.points_earned(booked);
        List<string>[] places =
            [result.firstPositionNames, result.secondPositionNames, result.thirdPositionNames, result.fourthPositionNames];
        int place = Array.FindIndex(places, names => names.Exists(player.IsCalled));
        if (place < 0) return "-";
        int points = match.OfflinePlayers.Concat(match.PlayersWithoutPoints).Contains(player) ? 0 : MatchEarnings.Points(
            match.Venue.Bet, match.Players.Count, match.PlayersMode.IsCouples(), result.IsDraw(), place);
        return Trans.Winner.points_earned(points);
    }
}

using System.Globalization;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>When a match was, and how long it took.</summary>
static class MatchTexts
{
    const int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

    public static string Venue(MatchInfo match) => Trans.Get($"Venues/{match.Venue.Name}");

    /// <summary>How it stood at the end; nothing where nobody counted.</summary>
    /// <param name="first">Whose number comes first; without him they come as the players sit.</param>
    public static string Score(MatchInfo match, Player? first = null) =>
        match.Players.All(player => match.Scores.ContainsKey(player.UserId))
            ? string.Join(":", match.Players.OrderBy(player => player.UserId != first?.UserId)
                .Select(player => match.Scores[player.UserId].ToString(CultureInfo.InvariantCulture)))
            : "";

    /// <summary>How long ago a running match began, or another one ended.</summary>
    /// <param name="now">By the server's clock, as the match's own times.</param>
    public static string Ago(MatchInfo match, DateTime now) =>
        Ago(MyUtils.TwoDatesSubtraction(now, match.IsOpen ? match.CreatedAt : match.ClosedAt));

    public static string Ago(int seconds) => seconds switch
    {
        < Minute => Trans.MatchesList.seconds_ago(seconds),
        < Hour => Trans.MatchesList.minutes_ago(seconds / Minute),
        < Day => Trans.MatchesList.hours_ago(seconds / Hour),
        < 2 * Day => Trans.MatchesList.yesterday,
        _ => Trans.MatchesList.days_ago(seconds / Day),
    };

    public static string Duration(MatchInfo match)
    {
        if (match.IsInvalid || match.IsCheat) return Trans.MatchesList.disconnection;
        int seconds = MyUtils.TwoDatesSubtraction(match.ClosedAt, match.CreatedAt);
        return seconds switch
        {
            0 => Trans.MatchesList.null_match,
            < Minute => Lasted(Trans.MatchesList.seconds(seconds)),
            _ => Lasted($"{seconds / Minute}:{seconds % Minute:00} {Trans.MatchesList.minutes}"),
        };

        static string Lasted(string time) => Trans.Vars(Trans.MatchesList.Duration, ("time", time));
    }

    /// <summary>By the clock of this machine.</summary>
    public static string Date(DateTime date) => MyUtils.DateToText(date.ToLocalTime());
}

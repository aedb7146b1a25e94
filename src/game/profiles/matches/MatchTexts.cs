using System.Globalization;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>Texts about a match, such as its score and its duration.</summary>
static class MatchTexts
{
    const int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

    public static string Venue(MatchInfo match) => Trans.Get($"Venues/{match.Venue.Name}");

    /// <summary>Returns the final score, or an empty string if none was recorded.</summary>
    /// <param name="first">The player whose score comes first. Without one, the scores are in the order of the seats.</param>
    public static string Score(MatchInfo match, Player? first = null) =>
        match.Players.All(player => match.Scores.ContainsKey(player.UserId))
            ? string.Join(":", match.Players.OrderBy(player => player.UserId != first?.UserId)
                .Select(player => match.Scores[player.UserId].ToString(CultureInfo.InvariantCulture)))
            : "";

    /// <summary>Returns how long ago a match began, if it is still running, or ended.</summary>
    /// <param name="now">The server's current time, which the times of the match refer to.</param>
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

    /// <summary>Returns the date in the local time zone.</summary>
    public static string Date(DateTime date) => MyUtils.DateToText(date.ToLocalTime());
}

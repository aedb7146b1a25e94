using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>Shows the result of a match to a player who wasn't connected at its end.</summary>
public sealed class MissedMatchNews(ISession session, INotificationPanelLauncher notifications, Notices notices)
{
    /// <returns>Whether there was a result to show.</returns>
    public bool Tell()
    {
        if (session.Player is not { MissedMatches: { Count: > 0 } missed }) return false;
        notifications.Prompt(string.Join("\n\n", missed.Select(match => Trans.Vars(
            match.isInvalid ? Trans.Reconnection.disconnection_invalid_match
            : match.coins == 0 ? Trans.Reconnection.missed_match_lost
            : match.isDraw ? Trans.Reconnection.missed_match_drawn : Trans.Reconnection.missed_match_won,
            ("player", PlayerNames.Shown(match.opponent)), ("coins", MyUtils.NumberToPoints(match.coins))))));
        if (missed.Exists(match => match.isInvalid)) notices.Give(Trans.Reconnection.disconnection_invalid_match);
        missed.Clear();
        return true;
    }
}

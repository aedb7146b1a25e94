using Microsoft.Extensions.Logging;
using Zorvanta.Contract.Match;
using Zorvanta.Protocol;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Matches;

/// <summary>
/// Saves running matches when the server stops, and resumes them at the next start. A match that can't be resumed, for example
/// after the server was killed, is cancelled, and its players get their stakes back.
/// </summary>
sealed class MatchPause(MatchHall hall, MatchRecords records, MatchBook book, Database database, ILogger log) : IFeature
{
    internal const string Tables =
        """
        CREATE TABLE paused_matches (
            match INTEGER PRIMARY KEY REFERENCES matches ON DELETE CASCADE, zone TEXT NOT NULL, actions TEXT NOT NULL,
            is_interrupted INTEGER NOT NULL)
        """;

    const string ActionsKey = "a";

    public void Register(Requests requests)
    {
        foreach (var record in records.FindOpen())
        {
            try
            {
                var paused = database.Query(
                    "DELETE FROM paused_matches WHERE match = ?1 RETURNING zone, actions, is_interrupted",
                    row => (Zone: row.GetString(0), Actions: row.GetString(1), IsInterrupted: row.GetBoolean(2)),
                    long.Parse(record.id));
                if (paused is not [var (zone, actions, isInterrupted)] || !TryResume(record, zone, actions, isInterrupted))
                    book.Cancel(record);
                if (record.playerIds.Count == 0)
                    log.LogError("The record of match {Match} is damaged: its players are unknown and get no stakes back", record.id);
            }
            catch (Exception error)
            {
                log.LogError(error, "Match {Match} can't be cancelled; the next start tries it again", record.id);
            }
        }
    }

    public void Stop() => database.InTransaction(() =>
    {
        foreach (var match in hall.Matches.Where(match => !match.IsOver))
        {
            // If no player returns to an interrupted match in time, the stakes are returned. A match that its players had left
            // before the stop counts as abandoned instead.
            bool isInterrupted = match.IsInterrupted || match.HasPlayers;
            SfsArray actions = [.. match.Table.Actions.Select(action => (SfsValue)action)];
            database.Execute(
                "INSERT INTO paused_matches (match, zone, actions, is_interrupted) VALUES (?1, ?2, ?3, ?4)",
                long.Parse(match.Id), match.Zone, new SfsObject { [ActionsKey] = actions }.ToJson(), isInterrupted);
        }
    });

    bool TryResume(MatchDto record, string zone, string actions, bool isInterrupted)
    {
        try
        {
            var played = SfsObject.FromJson(actions).Get<SfsArray>(ActionsKey).Select(action => action.As<SfsObject>());
            var match = hall.Resume(record, zone, [.. played]);
            match.IsInterrupted = isInterrupted;
            book.NoteDailyPoints(zone, match.Venue, match.Seats);
            return true;
        }
        catch (Exception error)
        {
            log.LogError(error, "Match {Match} can't go on", record.id);
            return false;
        }
    }
}

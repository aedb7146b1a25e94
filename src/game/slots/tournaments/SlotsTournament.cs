using Zorvanta.Contract.Slots;

namespace Zorvanta.Game.Slots;

/// <summary>
/// A venue's tournament as last reported by the server. Until the next report, the times are calculated from the clock.
/// </summary>
/// <param name="ahead">How far the server's clock is ahead of this computer's clock.</param>
public sealed class SlotsTournament(SlotsTournamentStatus status, TimeProvider clock, TimeSpan ahead)
{
    /// <summary>How many seconds after the planned start or end to wait for the server's report of it.</summary>
    const int Patience = 5;

    /// <summary>The number of top players that are always listed.</summary>
    const int Best = 3;

    public string Id => status.id;
    public int Players => status.ranking.Count;
    public long Pot => status.userPrizes.Sum(prize => prize.prize);
    public int SecondsToStart => Math.Max(0, status.waitSeconds - Age);
    public int SecondsToEnd => Math.Max(0, Length - Age);

    /// <summary>The share of the time that is left, from 1 at the start to 0 at the end.</summary>
    public float ShareLeft => Math.Min(1, (float)SecondsToEnd / status.tournamentSeconds);

    public TournamentPhase Phase =>
        SecondsToStart > 0 || status.status == SlotsTournamentStatus.WAITING && Age < status.waitSeconds + Patience
            ? TournamentPhase.Waiting
        : SecondsToEnd > 0 ? TournamentPhase.Running
        : status.status == SlotsTournamentStatus.RUNNING && Age < Length + Patience ? TournamentPhase.Ending
        : TournamentPhase.Finished;

    /// <summary>
    /// Whether the server has reported the result. When the time is up here, the places and prizes can still change.
    /// </summary>
    public bool IsDecided => status.status == SlotsTournamentStatus.FINISHED;

    int Length => status.waitSeconds + status.tournamentSeconds;

    int Age => (int)(clock.GetUtcNow() + ahead - status.createdAt).TotalSeconds;

    /// <summary>
    /// Returns the tournament with a new report. It keeps the measured clock difference, so that a slow answer doesn't make the
    /// remaining time jump.
    /// </summary>
    public SlotsTournament Update(SlotsTournamentStatus news) => new(news, clock, ahead);

    /// <summary>The player's position from 1, or 0 if they don't take part.</summary>
    public int PositionOf(string userId) => status.ranking.FindIndex(player => player.userId == userId) + 1;

    public long PointsOf(string userId) => status.ranking.Find(player => player.userId == userId)?.points ?? 0;

    public long PrizeOf(string userId) => status.userPrizes.Find(player => player.userId == userId)?.prize ?? 0;

    /// <summary>Returns the ids of the top players and of those around this player, ordered by position.</summary>
    public List<string> Around(string userId, int count)
    {
        int place = PositionOf(userId) - 1;
        int next = Math.Max(Best, place == Players - 1 ? place - 2 : place - 1);
        var shown = status.ranking.Take(Best).Concat(status.ranking.Skip(next).Take(count - Best));
        return [.. shown.Select(player => player.userId)];
    }

    /// <summary>Formats a time as minutes and seconds.</summary>
    public static string Write(int seconds) => $"{seconds / 60:00}:{seconds % 60:00}";
}

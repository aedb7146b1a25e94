using Zorvanta.Contract.Slots;

namespace Zorvanta.Game.Slots;

/// <summary>A venue's tournament as the server has described it last. In between it goes on by the clock.</summary>
/// <param name="ahead">How far the server's clock is before the one here.</param>
public sealed class SlotsTournament(SlotsTournamentStatus status, TimeProvider clock, TimeSpan ahead)
{
    /// <summary>Seconds in which the server may still tell of the beginning or the end.</summary>
    const int Patience = 5;

    /// <summary>The best players who are always listed.</summary>
    const int Best = 3;

    public string Id => status.id;
    public int Players => status.ranking.Count;
    public long Pot => status.userPrizes.Sum(prize => prize.prize);
    public int SecondsToStart => Math.Max(0, status.waitSeconds - Age);
    public int SecondsToEnd => Math.Max(0, Length - Age);

    /// <summary>From 1 at the start to 0 at the end.</summary>
    public float ShareLeft => Math.Min(1, (float)SecondsToEnd / status.tournamentSeconds);

    public TournamentPhase Phase =>
        SecondsToStart > 0 || status.status == SlotsTournamentStatus.WAITING && Age < status.waitSeconds + Patience
            ? TournamentPhase.Waiting
        : SecondsToEnd > 0 ? TournamentPhase.Running
        : status.status == SlotsTournamentStatus.RUNNING && Age < Length + Patience ? TournamentPhase.Ending
        : TournamentPhase.Finished;

    /// <summary>The clock can run out here while the server still counts; only its word gives places and prizes.</summary>
    public bool IsDecided => status.status == SlotsTournamentStatus.FINISHED;

    int Length => status.waitSeconds + status.tournamentSeconds;

    int Age => (int)(clock.GetUtcNow() + ahead - status.createdAt).TotalSeconds;

    /// <summary>What the server says now. The time that is left doesn't jump because an answer took longer.</summary>
    public SlotsTournament Update(SlotsTournamentStatus news) => new(news, clock, ahead);

    /// <summary>From 1; 0 for who doesn't take part.</summary>
    public int PositionOf(string userId) => status.ranking.FindIndex(player => player.userId == userId) + 1;

    public long PointsOf(string userId) => status.ranking.Find(player => player.userId == userId)?.points ?? 0;

    public long PrizeOf(string userId) => status.userPrizes.Find(player => player.userId == userId)?.prize ?? 0;

    /// <summary>The ids of the best, and of those around a player, in the order of their positions.</summary>
    public List<string> Around(string userId, int count)
    {
        int place = PositionOf(userId) - 1;
        int next = Math.Max(Best, place == Players - 1 ? place - 2 : place - 1);
        var shown = status.ranking.Take(Best).Concat(status.ranking.Skip(next).Take(count - Best));
        return [.. shown.Select(player => player.userId)];
    }

    /// <summary>Minutes and seconds.</summary>
    public static string Write(int seconds) => $"{seconds / 60:00}:{seconds % 60:00}";
}

namespace Zorvanta.Contract.Slots;

/// <summary>
/// The body of <see cref="ExtensionRequestTypes.SUPERSLOTS_TOURNAMENT_STATUS"/> and
/// <see cref="ExtensionRequestTypes.SUPERSLOTS_TOURNAMENT_FINISHED"/>, as a JSON document.
/// </summary>
public sealed class SlotsTournamentStatus
{
    public const string WAITING = "waiting";
    public const string RUNNING = "running";
    public const string FINISHED = "finished";

    public string id { get; set; } = "";
    public DateTimeOffset createdAt { get; set; }
    public List<string> venues { get; set; } = [];

    /// <summary>The best player first.</summary>
    public List<TournamentUserRanking> ranking { get; set; } = [];

    public string status { get; set; } = WAITING;

    /// <summary>The prizes of the current ranking, or the final ones.</summary>
    public List<TournamentUserPrize> userPrizes { get; set; } = [];

    /// <summary>The seconds from its creation to its start.</summary>
    public int waitSeconds { get; set; }

    /// <summary>The seconds from its start to its end.</summary>
    public int tournamentSeconds { get; set; }

    public DateTimeOffset serverTime { get; set; }
}

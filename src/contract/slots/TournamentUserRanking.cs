/*
 * Holds a player's points; the place follows from the order in SlotsTournamentStatus.ranking.
 */
namespace Zorvanta.Contract.Slots;

public sealed class TournamentUserRanking
{
    public string userId { get; set; } = "";
    public long points { get; set; }
}

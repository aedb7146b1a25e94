/*
 * Pairs a player with a prize, as an entry of SlotsTournamentStatus.userPrizes.
 */
namespace Zorvanta.Contract.Slots;

public sealed class TournamentUserPrize
{
    public string userId { get; set; } = "";

    /// <summary>In coins.</summary>
    public long prize { get; set; }
}

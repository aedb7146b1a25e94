using Zorvanta.Contract.Match;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Match;

/// <summary>Checks whether a player may play in a venue.</summary>
public sealed class VenueValidator
{
    public bool Validate(Player player, Venue venue) =>
        ValidateCoins(player, venue) && ValidateScore(player, venue) && ValidateVip(player, venue);

    /// <summary>
    /// Whether another player may play in the venue. Their coins are private and aren't checked; the server reports when they are
    /// too few.
    /// </summary>
    public bool ValidateOther(Player player, Venue venue) => ValidateScore(player, venue) && ValidateVip(player, venue);

    public bool ValidateCoins(Player player, Venue venue) => venue.IsAffordable(player.Coins);

    public bool ValidateVip(Player player, Venue venue) => venue.IsOpenFor(player.VipStatus);

    public bool ValidateScore(Player player, Venue venue) => venue.IsOpenAtLevel(player.Level);
}

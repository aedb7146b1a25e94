using Zorvanta.Contract.Match;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Match;

public sealed class VenueValidator : IVenueValidator
{
    public bool Validate(IPlayer player, IVenue venue) =>
        ValidateCoins(player, venue) && ValidateScore(player, venue) && ValidateVip(player, venue);

    public bool ValidateCoins(IPlayer player, IVenue venue) => player.Coins >= venue.Bet;

    public bool ValidateVip(IPlayer player, IVenue venue) => !venue.IsVip || player.IsVip();

    public bool ValidateScore(IPlayer player, IVenue venue) => player.Level >= venue.MinimumLevel;
}

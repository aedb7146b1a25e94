using Zorvanta.Contract.Match;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Match;

/// <summary>Whether a player may play in a venue.</summary>
public interface IVenueValidator
{
    bool Validate(IPlayer player, IVenue venue);

    bool ValidateCoins(IPlayer player, IVenue venue);

    bool ValidateVip(IPlayer player, IVenue venue);

    bool ValidateScore(IPlayer player, IVenue venue);
}

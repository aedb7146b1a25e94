using Zorvanta.Contract.Account;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Ui;

public static class PlayerNames
{
    /// <summary>What a player is called on the screen.</summary>
    public static string ShownName(this Player player) =>
        player.IsGone ? Trans.UserProfile.gone
        : PlayerName.IsGuest(player.Username) ? $"{Trans.HomeButtons.GUEST} {player.Username[^4..]}"
        : player.Username;
}

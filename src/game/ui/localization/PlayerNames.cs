/*
 * Chooses what to call a player on the screen: the known person's name, a word for players who are
 * gone, or the user name. Guests get a common word with their last digits, visitors the word
 * alone.
 */
using Zorvanta.Contract.Account;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Ui;

public static class PlayerNames
{
    /// <summary>The player's name as shown on the screen.</summary>
    public static string ShownName(this Player player) =>
        player is GamePlayer { Person: { } person } ? person.ShownName()
        : player.IsGone ? Trans.UserProfile.gone : Shown(player.Username);

    /// <inheritdoc cref="ShownName"/>
    public static string Shown(string username) =>
        PlayerName.IsGuest(username) ? $"{Trans.HomeButtons.GUEST} {username[^PlayerName.ShownGuestDigits..]}"
            : PlayerName.IsVisitor(username) ? Trans.HomeButtons.GUEST : username;
}

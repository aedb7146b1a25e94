using Zorvanta.Contract.Account;

namespace Zorvanta.Game.Account;

/// <summary>
/// Everything that the game does with Facebook. If it isn't available, the game doesn't show any of it. Each callback is called
/// exactly once, with null if the player has cancelled the action or Facebook has refused it.
/// </summary>
public interface IFacebookGateaway
{
    /// <summary>Whether the server offers Facebook. Known after the first log-in, even that of a guest.</summary>
    bool IsAvailable { get; }

    /// <summary>Whether there is also a web page about the game that players can share.</summary>
    bool CanShare { get; }

    /// <summary>Logs in to the account that belongs to the player's profile, or registers one.</summary>
    void Login();

    /// <summary>Links the player's profile to their current account.</summary>
    void BindFacebookAccount();

    /// <summary>
    /// Requests the friends who can be invited. Facebook returns them only to few applications. Without any,
    /// <see cref="InviteFriends"/> lets the player choose them.
    /// </summary>
    void GetInvitableFriends(Action<IReadOnlyList<FacebookInvitableFriend>?> answered);

    /// <param name="friendsIds">If empty, the player chooses the friends in Facebook's own dialog.</param>
    /// <param name="answered">Receives the data for the server: <c>SubmitFacebookInvite</c>.</param>
    void InviteFriends(IEnumerable<string> friendsIds, Action<FacebookInviteRequest?> answered);

    /// <summary>
    /// Requests the friends whom the player has already invited. A previous request that still waits gets null.
    /// </summary>
    void InvitedFriends(Action<FacebookInvitedUsers?> answered);

    void Share(FacebookShareAction action);

    /// <summary>Called with the server's answer to <see cref="InvitedFriends"/>.</summary>
    void AddInvitedUsers(FacebookInvitedUsers invitedUsers);
}

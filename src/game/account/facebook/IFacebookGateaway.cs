using Zorvanta.Contract.Account;

namespace Zorvanta.Game.Account;

/// <summary>
/// All that the game does with Facebook. Where it isn't available, nothing of it is shown. Each question is answered exactly
/// once; the answer is null when the player has given up or Facebook has refused.
/// </summary>
public interface IFacebookGateaway
{
    /// <summary>Whether the server offers it. That is known from the first log-in on, be it a guest's.</summary>
    bool IsAvailable { get; }

    /// <summary>Whether there is also a web page about the game that players can share.</summary>
    bool CanShare { get; }

    /// <summary>Opens the account that belongs to the player's profile, or makes one for it.</summary>
    void Login();

    /// <summary>Lets the player's profile open the account with which they play now.</summary>
    void BindFacebookAccount();

    /// <summary>
    /// Friends who can be invited. Facebook names them to few applications: without any, <see cref="InviteFriends"/> lets the
    /// player choose them.
    /// </summary>
    void GetInvitableFriends(Action<IReadOnlyList<FacebookInvitableFriend>?> answered);

    /// <param name="friendsIds">Chosen in Facebook's own dialog if there are none.</param>
    /// <param name="answered">Gets what the server wants to know: <c>SubmitFacebookInvite</c>.</param>
    void InviteFriends(IEnumerable<string> friendsIds, Action<FacebookInviteRequest?> answered);

    /// <summary>Those whom the player has invited already. A new call takes the answer from one that still waits.</summary>
    void InvitedFriends(Action<FacebookInvitedUsers?> answered);

    void Share(FacebookShareAction action);

    /// <summary>The server has answered <see cref="InvitedFriends"/>.</summary>
    void AddInvitedUsers(FacebookInvitedUsers invitedUsers);
}

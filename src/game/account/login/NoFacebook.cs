/*
 * Reports Facebook as unavailable, and throws NotSupportedException from every action. Callers
 * must therefore check IsAvailable first, and CanShare before sharing.
 */
using Zorvanta.Contract.Account;

namespace Zorvanta.Game.Account;

/// <summary>For a server without an application at Facebook.</summary>
public sealed class NoFacebook : IFacebookGateaway
{
    public bool IsAvailable => false;

    public bool CanShare => false;

    public void Login() => throw new NotSupportedException();

    public void BindFacebookAccount() => throw new NotSupportedException();

    /// <summary>
    /// Throws at once and never calls answered, so a caller doesn't get the null that would mean a
    /// cancelled or refused action.
    /// </summary>
    public void GetInvitableFriends(Action<IReadOnlyList<FacebookInvitableFriend>?> answered) => throw new NotSupportedException();

    public void InviteFriends(IEnumerable<string> friendsIds, Action<FacebookInviteRequest?> answered) =>
        throw new NotSupportedException();

    public void InvitedFriends(Action<FacebookInvitedUsers?> answered) => throw new NotSupportedException();

    public void Share(FacebookShareAction action) => throw new NotSupportedException();

    public void AddInvitedUsers(FacebookInvitedUsers invitedUsers) => throw new NotSupportedException();
}

/*
 * Names the player along with the list of friends, so that an answer can be matched to its
 * request.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Players;

/// <summary>The body of <see cref="ExtensionRequestTypes.USER_FRIEND_RESPONSE"/>.</summary>
public sealed class PlayerFriendsResponse
{
    [SfsConvert("u")] public string UserId { get; set; } = "";
    [SfsConvert("f")] public List<string> FriendIds { get; set; } = [];
}

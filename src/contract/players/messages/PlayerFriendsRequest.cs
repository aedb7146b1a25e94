using Zorvanta.Protocol;

namespace Zorvanta.Contract.Players;

/// <summary>The body of <see cref="ExtensionRequestTypes.USER_FRIEND_REQUEST"/>.</summary>
public sealed class PlayerFriendsRequest
{
    [SfsConvert("u")] public string UserId { get; set; } = "";
}

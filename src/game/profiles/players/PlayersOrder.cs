using Zorvanta.Game.Players;
using Zorvanta.Game.Social;

namespace Zorvanta.Game.Profiles;

/// <summary>
/// In which order those who are online stand: the player himself, his friends, then the others as the server lists them.
/// </summary>
static class PlayersOrder
{
    public static string[] Sort(IEnumerable<PlayerOnlineListData> online, SessionPlayer? me)
    {
        var friends = (me?.FriendsIds ?? []).ToHashSet();
        return
        [
            .. online.OrderByDescending(player => player.UserId == me?.UserId)
                .ThenByDescending(player => friends.Contains(player.UserId)).Select(player => player.UserId),
        ];
    }
}

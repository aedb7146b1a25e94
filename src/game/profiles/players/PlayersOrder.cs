using Zorvanta.Game.Account;
using Zorvanta.Game.Social;

namespace Zorvanta.Game.Profiles;

/// <summary>In which order those who are online stand: the player himself, his friends, the others; the best first.</summary>
static class PlayersOrder
{
    public static string[] Sort(IEnumerable<PlayerOnlineListData> online, SessionPlayer? me)
    {
        var friends = (me?.FriendsIds ?? []).ToHashSet();
        return
        [
            .. online.OrderByDescending(player => player.UserId == me?.UserId)
                .ThenByDescending(player => friends.Contains(player.UserId))
                .ThenByDescending(player => player.Score).Select(player => player.UserId),
        ];
    }
}

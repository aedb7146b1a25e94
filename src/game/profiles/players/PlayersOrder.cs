using Zorvanta.Game.Account;
using Zorvanta.Game.Social;

namespace Zorvanta.Game.Profiles;

/// <summary>In which order those who are online stand: the player himself, his friends, the others; the best first.</summary>
static class PlayersOrder
{
    public static string[] Sort(IEnumerable<PlayerOnlineListData> online, SessionPlayer? me) =>
    [
        .. online.OrderByDescending(player => player.UserId == me?.UserId)
            .ThenByDescending(player => me?.IsFriend(player.UserId) == true)
            .ThenByDescending(player => player.Score).Select(player => player.UserId),
    ];
}

using Zorvanta.Game.Players;
using Zorvanta.Game.Social;

namespace Zorvanta.Game.Profiles;

/// <summary>
/// In which order those who are online stand: the player himself, his friends, then the others as the server lists them.
/// </summary>
static class PlayersOrder
{
    /// <summary>
    /// Puts somebody who has just come where the server would list him: people by their points, before the house's players,
    /// with whom the points rise again.
    /// </summary>
    public static void Insert(List<PlayerOnlineListData> online, PlayerOnlineListData newcomer)
    {
        int place = 0;
        while (place < online.Count && online[place].Score >= newcomer.Score
            && (place == 0 || online[place].Score <= online[place - 1].Score))
        {
            place++;
        }
        online.Insert(place, newcomer);
    }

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

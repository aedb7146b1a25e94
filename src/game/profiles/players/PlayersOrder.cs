using Zorvanta.Game.Players;
using Zorvanta.Game.Social;

namespace Zorvanta.Game.Profiles;

/// <summary>
/// The order of online players: first the player at this computer, then friends, then the others in the server's order.
/// </summary>
static class PlayersOrder
{
    /// <summary>
    /// Inserts a player who has just come online where the server would list them. The server lists people by their points, and
    /// after them the house players. So the first house player is where the points rise again.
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

using Zorvanta.Contract.Economy;

namespace Zorvanta.Game.Match;

/// <summary>
/// The server's word that a venue has given a player all points of the day. It comes before the match that brings him none,
/// and is kept until he has read it in the lobby.
/// </summary>
public sealed class DailyPointsFlag
{
    MaxDailyPointsReachedResponse? maxDailyPoints;

    public void PushMaxPointsReached(MaxDailyPointsReachedResponse response) => maxDailyPoints = response;

    /// <summary>The venue to tell the player of, once; none when there is nothing to tell.</summary>
    public string? PullMaxPointsReached(string? username)
    {
        var pulled = maxDailyPoints;
        maxDailyPoints = null;
        return pulled?.Username == username ? pulled?.VenueName : null;
    }
}

using Zorvanta.Contract.Economy;

namespace Zorvanta.Game.Match;

/// <summary>
/// Keeps the server's message that a player has earned all points that a venue gives in a day. The message arrives before the
/// match that earns none, and is kept until the player reads it in the lobby.
/// </summary>
public sealed class DailyPointsFlag
{
    MaxDailyPointsReachedResponse? maxDailyPoints;

    public void PushMaxPointsReached(MaxDailyPointsReachedResponse response) => maxDailyPoints = response;

    /// <summary>Returns the venue that the player has to be told about, once. Null when there is none.</summary>
    public string? PullMaxPointsReached(string? username)
    {
        var pulled = maxDailyPoints;
        maxDailyPoints = null;
        return pulled?.Username == username ? pulled?.VenueName : null;
    }
}

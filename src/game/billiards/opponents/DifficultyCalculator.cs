/*
 * Maps the current match's venue to a difficulty, looked up afresh at each call.
 */
using Zorvanta.Contract.Match;
using Zorvanta.Game.Match;

namespace Zorvanta.Game.Billiards;

/// <summary>The dearer the venue, the better its opponents.</summary>
public sealed class DifficultyCalculator(MatchManager matchManager)
{
    /// <summary>
    /// The first arm that fits wins: a missing match or venue is caught before IsOffline is called
    /// on it.
    /// </summary>
    public Difficulty CalculateDifficulty() => matchManager.Match switch
    {
        null or { Venue: null } => Difficulty.easy,
        var match when match.IsOffline() => Difficulty.easy,
        { Venue.Name: PassportVenue.NAME } => Difficulty.easy,
        { Venue.Name: TuristVenue.NAME } => Difficulty.medium,
        _ => Difficulty.hard,
    };
}

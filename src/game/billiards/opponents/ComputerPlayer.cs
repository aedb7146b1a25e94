using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>
/// Plays for the seats without a person. In an online match the server finds the same shots, and only its own are played.
/// </summary>
public sealed class ComputerPlayer(
    PoolBoardManager boardManager, ISeats seats, MatchManager matchManager, ActionProvider actionProvider, MyTimer timer,
    Random random)
{
    IAi? ai;
    int searchId;

    /// <summary>
    /// Chooses the shot of the seat whose turn it is. The answer comes at once or, when the search takes longer than a frame
    /// has time for, some frames later.
    /// </summary>
    /// <param name="showsAim">The player will see how it aims.</param>
    public void GetAction(Action<ShotAction> answer, bool showsAim = false)
    {
        // A new search ends the one before.
        timer.ClearTimeout(searchId);
        var match = matchManager.Match;
        int number = actionProvider.CreateNextActionId();
        var luck = match is { Id.Length: > 0 } ? PoolRules.GetLuck(match.Id, number) : random;
        ai = PoolRules.GetOpponent(boardManager, seats, match?.Venue, number, showsAim, luck);
        var search = ai.GetAction().GetEnumerator();
        SearchOn();

        void SearchOn()
        {
            search.MoveNext();
            if (search.Current is { } shot) answer(shot);
            else searchId = timer.Defer(SearchOn);
        }
    }

    /// <summary>The shots that the last search thought about.</summary>
    public IReadOnlyList<ActionScore> GetAllActionScores() => ai?.GetAllActionScores() ?? [];
}

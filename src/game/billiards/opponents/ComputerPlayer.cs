using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>
/// Chooses the shots of computer players. In an online match the server chooses them in the same way, and only its own shots are
/// played.
/// </summary>
public sealed class ComputerPlayer(
    PoolBoardManager boardManager, ISeats seats, MatchManager matchManager, ActionProvider actionProvider, MyTimer timer,
    Random random)
{
    IAi? ai;
    int searchId;

    /// <summary>
    /// Chooses the shot of the player whose turn it is. The answer comes at once or, if the search takes longer than a frame
    /// allows, some frames later.
    /// </summary>
    /// <param name="showsAim">Whether the player will see how the computer aims.</param>
    public void GetAction(Action<ShotAction> answer, bool showsAim = false)
    {
        // A new search cancels the previous one.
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

    /// <summary>The shots that the last search considered.</summary>
    public IReadOnlyList<ActionScore> GetAllActionScores() => ai?.GetAllActionScores() ?? [];
}

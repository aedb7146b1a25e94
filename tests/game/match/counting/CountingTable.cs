using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;

namespace Zorvanta.Game.Tests.Match;

/// <summary>The sum, how a device that comes back takes it over, and what the other player thinks of.</summary>
sealed class CountingTable(
    ActionProvider actionProvider, MyTimer timer, Dispatcher dispatcher) : IMatchStatusHandle, IOptionalActionHandle
{
    public double Sum { get; set; }

    /// <summary>What the other player is about to add.</summary>
    public double? Preview { get; private set; }

    public void Handle(ActionBase action) => Preview = ((CountAction)action).number;

    public MatchStatusBase SnapStatus() => new CountingStatus { sum = Sum };

    public bool IsPossible(MatchStatusBase matchStatus) => double.IsFinite(((CountingStatus)matchStatus).sum);

    public void ProcessStatus(MatchStatusBase matchStatus)
    {
        Sum = ((CountingStatus)matchStatus).sum;
        string next = actionProvider.LastActionIdOnBuffer() == 0 ? GameFlowEvents.GAME_REQUEST_INITIAL_STATUS : CountTurn.State;
        timer.SetTimeout(() => dispatcher.Dispatch(next), 1000);
    }
}

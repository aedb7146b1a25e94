using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;

namespace Zorvanta.Game.Tests.Match;

/// <summary>The sum, and how a device that comes back takes it over.</summary>
sealed class CountingTable(IActionProvider actionProvider, MyTimer timer, Dispatcher dispatcher) : IMatchStatusHandle
{
    public double Sum { get; set; }

    public IMatchStatus SnapStatus() => new CountingStatus { sum = Sum };

    public void ProcessStatus(IMatchStatus matchStatus)
    {
        Sum = ((CountingStatus)matchStatus).sum;
        string next = actionProvider.LastActionIdOnBuffer() == 0 ? GameFlowEvents.GAME_REQUEST_INITIAL_STATUS : CountTurn.State;
        timer.SetTimeout(() => dispatcher.Dispatch(next), 1000);
    }
}

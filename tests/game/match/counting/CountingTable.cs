using Zorvanta.Contract.Match;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;

namespace Zorvanta.Game.Tests.Match;

/// <summary>The sum, and how a client that reconnects takes it over.</summary>
sealed class CountingTable(
    ActionProvider actionProvider, MyTimer timer, StateMachine stateMachine) : IMatchStatusHandle, IOptionalActionHandle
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
        Action goOn = actionProvider.LastActionIdOnBuffer() == 0 ? stateMachine.GoTo<BeginTurn> : stateMachine.GoTo<CountTurn>;
        timer.SetTimeout(goOn, 1000);
    }
}

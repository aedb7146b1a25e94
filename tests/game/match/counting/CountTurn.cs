using Zorvanta.Contract.Match;
using Zorvanta.Game.Match;

namespace Zorvanta.Game.Tests.Match;

/// <summary>A player adds a number. Computer players, and players whose time runs out, add one.</summary>
sealed class CountTurn(CountingTable table, MatchFinisher matchFinisher) : ActionCommand
{
    public const int Goal = 10;
    public const int Time = 10_000;

    protected override void Run() { }

    protected override int TurnTime() => Time;

    protected override void OnActionReponse(ActionBase action)
    {
        table.Sum += ((CountAction)action).number;
        var player = TurnManager.GetTurnPlayer()!;
        TurnManager.MoveToNextPlayer();
        if (table.Sum < Goal)
        {
            Timer.SetTimeout(StateMachine.GoTo<CountTurn>, 20);
            return;
        }
        matchFinisher.Finalize(new([player], [TurnManager.GetTurnPlayer()!]));
    }

    protected override void SimulateNpcAction() => SimulateAction();

    protected override void SimulateAction() =>
        ActionProvider.AddSimulateAction(new CountAction { number = 1 }, TurnManager.GetTurnPlayer()!);

    protected override void TimeoutAction() => ActionProvider.AddAction(new CountAction { number = 1 });

    protected override bool IsTimeoutAwareAction() => true;
}

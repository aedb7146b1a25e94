using Zorvanta.Contract.Match;
using Zorvanta.Game.Match;

namespace Zorvanta.Game.Tests.Match;

/// <summary>The first turn: offline its action is made here, online it comes from the server.</summary>
sealed class BeginTurn : ActionCommand
{
    protected override void Run()
    {
        if (MatchManager.Match!.IsOffline()) ActionProvider.AddAction(new BeginAction());
    }

    protected override int TurnTime() => -1;

    protected override void OnActionReponse(ActionBase action)
    {
        TurnManager.SetTurnPlayer(((BeginAction)action).startUsername);
        Timer.SetTimeout(StateMachine.GoTo<CountTurn>, 20);
    }

    protected override void SimulateNpcAction() { }

    protected override void SimulateAction() { }

    protected override void TimeoutAction() { }

    protected override bool IsTimeoutAwareAction() => false;
}

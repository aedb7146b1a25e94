using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;
using Zorvanta.Physics;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>The balls are at rest: the rules say what comes next.</summary>
public sealed class PhysicAnalizeCommand(
    PhysicEngineBridge physicBridge, Referee referee, TurnManager turnManager, PlayerManager playerManager,
    MatchFinisher matchFinisher, ITableScene scene, IFXManager fxManager, TableTalk talk, MyTimer timer) : StateCommand
{
    const int NextTurnDelay = 1500;
    const int FinishDelay = 2000;

    protected override void Run()
    {
        // The physics reports rest at every step from now on.
        physicBridge.DisablePhysic();
        var player = turnManager.GetTurnPlayer()!;
        var opponent = playerManager.Players.First(seat => seat != player);
        switch (referee.Judge((List<Collision>)Data!))
        {
            case TurnChange { IsLastTurn: true }:
                scene.PrintMessage(TransGame.Match.last_turn);
                GoTo(GameEvents.GAME_STATE_SHOT_TURN);
                break;
            case TurnChange or TurnRepeat:
                GoTo(GameEvents.GAME_STATE_SHOT_TURN);
                break;
            case TurnFault fault:
                SayFault(player, fault.Reason);
                GoTo(GameEvents.GAME_STATE_FAULT_TURN);
                break;
            case TurnRestart:
                scene.PrintMessage(TransGame.Match.break_is_replayed);
                GoTo(GameEvents.GAME_STATE_RESTART_MATCH);
                break;
            case TurnWin:
                FinishWon(player, opponent);
                break;
            case TurnLose lost:
                if (lost.Reason != null) SayFault(player, lost.Reason);
                FinishWon(opponent, player, lost.Reason);
                break;
            case TurnDraw:
                timer.SetTimeout(matchFinisher.FinalizeWithDraw, FinishDelay);
                break;
        }
    }

    void GoTo(string state) => timer.SetTimeout(() => Dispatcher.Dispatch(state), NextTurnDelay);

    void SayFault(GamePlayer player, string reason)
    {
        fxManager.Play(FXConst.Foul, 1);
        talk.Say(player, TransGame.Match.I_made_fault);
        scene.PrintMessage(Explain(reason));
    }

    static string Explain(string reason) => Trans.GameGet($"Match/{reason}");

    void FinishWon(GamePlayer winner, GamePlayer loser, string? reason = null)
    {
        talk.Say(winner, TransGame.Match.I_have_won);
        timer.SetTimeout(() => matchFinisher.Finalize(
            new([winner], [loser]), reason == null ? "" : $"{loser.ShownName()}: {Explain(reason)}"), FinishDelay);
    }
}

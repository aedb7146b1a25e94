using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>The balls are at rest: the rules say what comes next.</summary>
public sealed class PhysicAnalizeCommand(
    PhysicEngineBridge physicBridge, Referee referee, TurnManager turnManager, PlayerManager playerManager,
    MatchFinisher matchFinisher, ITableScene scene, IFXManager fxManager, TableTalk talk, StateMachine stateMachine,
    MyTimer timer) : Command
{
    const int NextTurnDelay = 1500;
    const int FinishDelay = 2000;

    public override void Execute()
    {
        var player = turnManager.GetTurnPlayer()!;
        var opponent = playerManager.Players.First(seat => seat != player);
        switch (referee.Judge(physicBridge.Collisions))
        {
            case TurnChange { IsLastTurn: true }:
                scene.PrintMessage(TransGame.Match.last_turn);
                GoOn<ShotCommand>();
                break;
            case TurnChange or TurnRepeat:
                GoOn<ShotCommand>();
                break;
            case TurnFault fault:
                SayFault(player, fault.Reason);
                GoOn<FaultCommand>();
                break;
            case TurnRestart:
                scene.PrintMessage(TransGame.Match.break_is_replayed);
                GoOn<RestartCommand>();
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

    void GoOn<TCommand>() where TCommand : Command => timer.SetTimeout(stateMachine.GoTo<TCommand>, NextTurnDelay);

    void SayFault(GamePlayer player, string reason)
    {
        fxManager.Play(FXTable.Foul, 1);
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

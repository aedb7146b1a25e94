using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;
using Zorvanta.Physics;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>Runs when the balls are at rest. Lets the rules judge the shot and continues the match accordingly.</summary>
public sealed class PhysicAnalizeCommand(
    PhysicEngineBridge physicBridge, Referee referee, TurnManager turnManager, PlayerManager playerManager,
    MatchFinisher matchFinisher, ITableScene scene, IFXManager fxManager, TableTalk talk, StateMachine stateMachine,
    IPoolIdentifier poolIdentifier, MyTimer timer) : Command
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
            case TurnWin won:
                FinishWon(player, opponent, won.IsOutOfReach ? SayOutOfReach(opponent) : "");
                break;
            case TurnLose { Reason: { } reason }:
                SayFault(player, reason);
                FinishWon(opponent, player, $"{player.ShownName()}: {ExplainDefeat(reason)}");
                break;
            case TurnLose lost:
                FinishWon(opponent, player, lost.IsOutOfReach ? SayOutOfReach(player) : "");
                break;
            case TurnDraw:
                timer.SetTimeout(matchFinisher.FinalizeWithDraw, FinishDelay);
                break;
            case var result:
                throw new InvalidOperationException($"The match has no next step for a {result.GetType().Name}.");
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

    /// <summary>A foul alone costs only the turn. It costs the match because the last ball fell with it.</summary>
    string ExplainDefeat(string reason) => reason == TurnLose.BLACK_BALL_TOO_EARLY
        ? Explain(reason)
        : Trans.Vars(TransGame.Match.fell_with_foul, ("ball", poolIdentifier.Is9Ball ? "9" : "8"));

    string SayOutOfReach(GamePlayer loser)
    {
        string text = Trans.Vars(TransGame.Match.out_of_reach, ("player", loser.ShownName()));
        scene.PrintMessage(text);
        return text;
    }

    void FinishWon(GamePlayer winner, GamePlayer loser, string reason)
    {
        talk.Say(winner, TransGame.Match.I_have_won);
        timer.SetTimeout(() => matchFinisher.Finalize(new([winner], [loser]), reason), FinishDelay);
    }
}

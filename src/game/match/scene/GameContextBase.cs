using Zorvanta.Contract;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>
/// The context of a match scene. It provides what every match needs; the game adds its table, its status handle and its turns.
/// </summary>
public abstract class GameContextBase(Context root) : Context(root)
{
    /// <summary>Begins the first turn, whose action sets up the table.</summary>
    public abstract void BeginFirstTurn();

    protected sealed override void MapBindings()
    {
        Injector.Bind<GameContextBase>(this);
        Bind<StateMachine>();
        Bind<MatchFinisher>();
        Bind<TurnTimeManager>();
        Bind<DrawManager>();
        AtStart<StartMatchCommand>();
        AtStart<CheckSfsVariablesCommand>();
        // Comes before the game's listeners, so that the turns have ended when the result is shown.
        Listen(Injector.Get<MatchManager>().Finished, EndTurns);
        MapGame();

        Listen(Injector.Get<SmartfoxServerConnector>().ObjectReceived, Run<OnOptionalActionCommand>);
        Listen(Injector.Get<MatchEndings>().Added, Injector.Get<MatchFinisher>().HearServer);
        Listen(Injector.Get<ISceneController>().Leaving, EndTurns);
        this.Messages.Bind<OnGameActionCommand>(ExtensionRequestTypes.GAME_ACTION);
        this.Messages.Bind<OnGameActionCommand>(ExtensionRequestTypes.GAME_SERVER_ACTION);
        this.Messages.Bind<OnLostActionsCommand>(ExtensionRequestTypes.GAME_RESPONSE_LOST_ACTIONS);
        this.Messages.Bind<OnPlayerProposeDrawCommand>(ExtensionRequestTypes.DRAW_PROPOSE_RESPONSE);
        this.Messages.Bind<OnPlayerRejectDrawCommand>(ExtensionRequestTypes.DRAW_REJECT_RESPONSE);
        this.Messages.Bind<OnServerFinishMatchWithDrawCommand>(ExtensionRequestTypes.MATH_FINISHED_WITH_DRAW_RESPONSE);

        void Bind<T>() => Injector.Bind<T>();
    }

    /// <summary>The game's own bindings.</summary>
    protected abstract void MapGame();

    protected override void OnRemove()
    {
        EndTurns();
        Injector.Get<MatchStatusManager>().BindMatchStatusHandle(null);
    }

    /// <summary>Also closes the questions about the match that are still open.</summary>
    void EndTurns()
    {
        Injector.Get<StateMachine>().Stop();
        Injector.Get<Resyncronizer>().Stop();
        Injector.Get<PlayerPresence>().Confirm();
        var notifications = Injector.Get<INotificationPanelLauncher>();
        notifications.Withdraw(Question.MATCH);
        notifications.Withdraw(Question.DRAW_OFFER);
    }
}

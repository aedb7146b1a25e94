using Zorvanta.Contract;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>
/// A turn: it makes its event's name the state of the match, runs the clock, and lives until the turn's action has come
/// out of the buffer and been applied. For a seat without a person it has the game play, on the one device whose job it is.
/// </summary>
public abstract class ActionCommand : Command
{
    /// <summary>Milliseconds before the computer begins to play, so that people see whose turn it is.</summary>
    public const int SIMULATION_CPU_DELAY = 1000;

    public const int TURN_TIME_STEP_MILLIS = 10;

    /// <summary>Before a turn is played for a seat, in milliseconds: the turn's other listeners are ready by then.</summary>
    const int SimulationStartDelay = 20;

    /// <summary>What a turn on another device lasts longer here: its clock is the one that counts, and its word travels.</summary>
    const float RemoteTurnExtension = 0.2f;

    int timeoutId;
    int npcTimeId;
    int requestId;
    int turnTimeId;
    bool hasTimeoutAchieved;

    [Inject] public ActionProvider actionProvider { get; set; } = null!;
    [Inject] public TurnManager turnManager { get; set; } = null!;
    [Inject] public StateMachine stateMachine { get; set; } = null!;
    [Inject] public TurnTimeManager turnTimeManager { get; set; } = null!;
    [Inject] public MatchManager matchManager { get; set; } = null!;
    [Inject] public IMatchServer server { get; set; } = null!;
    [Inject] public IFXManager fxManager { get; set; } = null!;
    [Inject] public MyTimer timer { get; set; } = null!;
    [Inject] public Log log { get; set; } = null!;

    bool IsOnline => matchManager.Match?.IsOnline() == true;

    /// <summary>Prepares the turn. The turn's action comes later, even when it is made here.</summary>
    protected abstract void Run();

    /// <summary>How long the turn may last, in milliseconds; 0 or less for a turn without a clock.</summary>
    protected abstract int TurnTime();

    /// <summary>Applies the turn's action; normally it begins the next state.</summary>
    protected abstract void OnActionReponse(ActionBase action);

    /// <summary>Plays for a computer player that the server brought to the table.</summary>
    protected abstract void SimulateNpcAction();

    /// <summary>Plays for the computer, or for somebody who left.</summary>
    protected abstract void SimulateAction();

    /// <summary>The clock of a seat that this device plays has run out.</summary>
    protected abstract void TimeoutAction();

    /// <summary>Whether a player who lets this turn run out seems to be away.</summary>
    protected abstract bool IsTimeoutAwareAction();

    public sealed override void Execute()
    {
        if (stateMachine.IsMatchOver) return;
        var turnPlayer = turnManager.GetTurnPlayer();
        stateMachine.ChangeState(EventName);
        turnTimeManager.StartTurn(TurnTimeToShow());
        Retain();
        if (IsOnline && turnPlayer?.IsHuman() == true && actionProvider.CountPendingActions() == 0)
            fxManager.Play(FXConst.YOUR_TURN, 0.3f, unique: true);
        Run();

        actionProvider.dispatcher.AddListener<ActionBase>(ActionEvents.RESPONSE_ACTION, OnActionResponseHandle);
        Dispatcher.AddListener(GameFlowEvents.GAME_TURN_TIME_OUT, OnTurnTimeOut);
        Dispatcher.AddListener(CoreEvents.ON_USER_DISCONNECT_ROOM, OnUserExitRoomHandle);
        Dispatcher.AddListener(CoreEvents.PRE_EXIT_SCENE, RemoveListenersAndRelease);
        Dispatcher.AddListener(GameFlowEvents.GAME_COMUNICATE_FINISH_MATCH, RemoveListenersAndRelease);

        if (turnManager.HasToSimulateAction())
            npcTimeId = timer.SetTimeout(turnPlayer!.IsNpc() ? SimulateNpcAction : DelaySimulateAction, SimulationStartDelay);
        requestId = timer.Defer(actionProvider.RequestNextAction);
        turnTimeId = timer.SetInterval(turnTimeManager.TimeStepMillis, TURN_TIME_STEP_MILLIS);
    }

    int TurnTimeToShow()
    {
        if (turnManager.GetTurnPlayer() is not { } turnPlayer || matchManager.Match == null) return 0;
        int time = TurnTime();
        return !IsOnline || turnPlayer.IsHuman() ? time : time + (int)(time * RemoteTurnExtension);
    }

    void OnActionResponseHandle(ActionBase action)
    {
        try
        {
            if (IsOnline && !hasTimeoutAchieved && turnManager.GetTurnPlayer()?.IsHuman() == true)
                turnTimeManager.ResetConsecutiveTimeout();
            OnActionReponse(action);
            RemoveListenersAndRelease();
        }
        catch (Exception error)
        {
            // This table is no longer the others' table: coming back to the match brings it in line again.
            log.Error(error);
            RemoveListenersAndRelease();
            server.Disconnect(DisconnectionTypes.ACTION_ERROR);
        }
    }

    void OnTurnTimeOut()
    {
        hasTimeoutAchieved = true;
        if (turnManager.GetTurnPlayer() is not { } turnPlayer || (!turnPlayer.IsHuman() && !turnPlayer.IsCpu())) return;
        if (IsOnline && IsTimeoutAwareAction()) turnTimeManager.IncreaseConsecutiveTimeout();
        fxManager.Stop(FXConst.TIME_RUNNING_OUT);
        fxManager.Play(FXConst.TIME_UP, 0.2f, unique: true);
        TimeoutAction();
        if (turnTimeManager.CountConsecutiveTimeout() == 1) Dispatcher.Dispatch(GameFlowEvents.GAME_PLAYER_INACTIVITY);
    }

    void OnUserExitRoomHandle()
    {
        timer.ClearTimeout(timeoutId);
        timeoutId = timer.Defer(() =>
        {
            if (turnManager.HasToSimulateAction() && !actionProvider.IsBufferEmpty()) DelaySimulateAction();
        });
    }

    void DelaySimulateAction()
    {
        timer.ClearTimeout(timeoutId);
        timeoutId = timer.SetTimeout(() =>
        {
            if (turnManager.HasToSimulateAction()) SimulateAction();
        }, SIMULATION_CPU_DELAY);
    }

    void RemoveListenersAndRelease()
    {
        actionProvider.dispatcher.RemoveListener<ActionBase>(ActionEvents.RESPONSE_ACTION, OnActionResponseHandle);
        Dispatcher.RemoveListener(GameFlowEvents.GAME_TURN_TIME_OUT, OnTurnTimeOut);
        Dispatcher.RemoveListener(CoreEvents.ON_USER_DISCONNECT_ROOM, OnUserExitRoomHandle);
        Dispatcher.RemoveListener(CoreEvents.PRE_EXIT_SCENE, RemoveListenersAndRelease);
        Dispatcher.RemoveListener(GameFlowEvents.GAME_COMUNICATE_FINISH_MATCH, RemoveListenersAndRelease);
        timer.ClearTimeout(timeoutId);
        timer.ClearTimeout(npcTimeId);
        timer.ClearTimeout(requestId);
        timer.ClearInterval(turnTimeId);
        fxManager.Stop(FXConst.TIME_RUNNING_OUT);
        Release();
    }
}

using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>
/// A turn: it runs the clock, and lives until the turn's action has come out of the buffer and been applied. For a seat
/// without a person it has the game play, on the one device whose job it is.
/// </summary>
public abstract class ActionCommand : Command
{
    /// <summary>Milliseconds before the computer begins to play, so that people see whose turn it is.</summary>
    public const int SIMULATION_CPU_DELAY = 1000;

    public const int TURN_TIME_STEP_MILLIS = 10;

    /// <summary>Before a turn is played for a seat, in milliseconds: the turn's other listeners are ready by then.</summary>
    const int SimulationStartDelay = 20;

    /// <summary>
    /// What a turn on another device lasts longer here: its clock is the one that counts, and its word travels.
    /// </summary>
    const float RemoteTurnExtension = 0.2f;

    readonly Subscriptions subscriptions = new();
    int timeoutId;
    int npcTimeId;
    int requestId;
    int turnTimeId;
    bool hasTimeoutAchieved;

    [Inject] public ActionProvider ActionProvider { get; set; } = null!;
    [Inject] public TurnManager TurnManager { get; set; } = null!;
    [Inject] public StateMachine StateMachine { get; set; } = null!;
    [Inject] public TurnTimeManager TurnTimeManager { get; set; } = null!;
    [Inject] public PlayerPresence PlayerPresence { get; set; } = null!;
    [Inject] public MatchManager MatchManager { get; set; } = null!;
    [Inject] public IMatchServer Server { get; set; } = null!;
    [Inject] public IFXManager FxManager { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;
    [Inject] public Log Log { get; set; } = null!;

    /// <summary>The turn still waits for its action.</summary>
    protected bool IsRunning { get; private set; }

    bool IsOnline => MatchManager.Match?.IsOnline() == true;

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
        var turnPlayer = TurnManager.GetTurnPlayer();
        TurnTimeManager.StartTurn(TurnTimeToShow());
        IsRunning = true;
        // The opening has no clock, and nobody's turn yet.
        if (IsOnline && TurnTime() > 0 && turnPlayer?.IsHuman() == true && ActionProvider.CountPendingActions() == 0)
            FxManager.Play(FXConst.YOUR_TURN, 0.3f, unique: true);
        Run();

        subscriptions.Listen(TurnTimeManager.TimedOut, OnTurnTimeOut);
        subscriptions.Listen(MatchManager.OpponentLeft, OnUserExitRoomHandle);
        subscriptions.Listen(StateMachine.Stopped, End);

        if (TurnManager.HasToSimulateAction())
            npcTimeId = Timer.SetTimeout(turnPlayer!.IsNpc() ? SimulateNpcAction : DelaySimulateAction, SimulationStartDelay);
        requestId = Timer.Defer(() => ActionProvider.RequestNextAction(OnActionResponseHandle));
        turnTimeId = Timer.SetInterval(TurnTimeManager.TimeStepMillis, TURN_TIME_STEP_MILLIS);
    }

    int TurnTimeToShow()
    {
        if (TurnManager.GetTurnPlayer() is not { } turnPlayer || MatchManager.Match == null) return 0;
        int time = TurnTime();
        return !IsOnline || turnPlayer.IsHuman() ? time : time + (int)(time * RemoteTurnExtension);
    }

    void OnActionResponseHandle(ActionBase action)
    {
        try
        {
            if (IsOnline && !hasTimeoutAchieved && TurnManager.IsHumanTurn) TurnTimeManager.ResetConsecutiveTimeout();
            OnActionReponse(action);
            End();
        }
        catch (Exception error)
        {
            // This table is no longer the others' table: coming back to the match brings it in line again.
            Log.Error(error);
            End();
            Server.Disconnect(DisconnectionTypes.ACTION_ERROR);
        }
    }

    void OnTurnTimeOut()
    {
        hasTimeoutAchieved = true;
        if (TurnManager.GetTurnPlayer() is not { } turnPlayer || (!turnPlayer.IsHuman() && !turnPlayer.IsCpu())) return;
        if (IsOnline && IsTimeoutAwareAction()) TurnTimeManager.IncreaseConsecutiveTimeout();
        FxManager.Stop(FXConst.TIME_RUNNING_OUT);
        FxManager.Play(FXConst.TIME_UP, 0.2f, unique: true);
        TimeoutAction();
        if (TurnTimeManager.CountConsecutiveTimeout() == 1) PlayerPresence.Doubt();
    }

    void OnUserExitRoomHandle()
    {
        Timer.ClearTimeout(timeoutId);
        timeoutId = Timer.Defer(() =>
        {
            if (TurnManager.HasToSimulateAction() && !ActionProvider.IsBufferEmpty()) DelaySimulateAction();
        });
    }

    void DelaySimulateAction()
    {
        Timer.ClearTimeout(timeoutId);
        timeoutId = Timer.SetTimeout(() =>
        {
            if (TurnManager.HasToSimulateAction()) SimulateAction();
        }, SIMULATION_CPU_DELAY);
    }

    void End()
    {
        subscriptions.End();
        ActionProvider.ForgetTurn();
        Timer.ClearTimeout(timeoutId);
        Timer.ClearTimeout(npcTimeId);
        Timer.ClearTimeout(requestId);
        Timer.ClearInterval(turnTimeId);
        FxManager.Stop(FXConst.TIME_RUNNING_OUT);
        IsRunning = false;
    }
}

using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>
/// A turn. It runs the turn's clock, and ends when the turn's action has been taken from the buffer and applied. For a seat
/// without a person the computer plays. In an online match, one client asks the server to do so.
/// </summary>
public abstract class ActionCommand : Command
{
    /// <summary>Milliseconds before the computer begins to play, so that people see whose turn it is.</summary>
    public const int SIMULATION_CPU_DELAY = 1000;

    public const int TURN_TIME_STEP_MILLIS = 10;

    /// <summary>
    /// The delay before the computer plays for a seat, in milliseconds. The turn's other listeners are ready by then.
    /// </summary>
    const int SimulationStartDelay = 20;

    /// <summary>
    /// By which share a turn of another client lasts longer here. That client's clock decides, and its action takes time to
    /// arrive.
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

    /// <summary>Whether the turn is still waiting for its action.</summary>
    protected bool IsRunning { get; private set; }

    bool IsOnline => MatchManager.Match?.IsOnline() == true;

    /// <summary>Prepares the turn. The action comes later, even if it is made on this computer.</summary>
    protected abstract void Run();

    /// <summary>How long the turn may last, in milliseconds; 0 or less for a turn without a clock.</summary>
    protected abstract int TurnTime();

    /// <summary>Applies the turn's action; normally it begins the next state.</summary>
    protected abstract void OnActionReponse(ActionBase action);

    /// <summary>Shows how a house player aims, and asks the server to shoot.</summary>
    protected abstract void SimulateNpcAction();

    /// <summary>Plays for a computer opponent, or asks the server to play for a player who isn't connected.</summary>
    protected abstract void SimulateAction();

    /// <summary>Called when the time of a player at this computer has run out.</summary>
    protected abstract void TimeoutAction();

    /// <summary>Whether a player who lets this turn run out seems to be away.</summary>
    protected abstract bool IsTimeoutAwareAction();

    public sealed override void Execute()
    {
        var turnPlayer = TurnManager.GetTurnPlayer();
        TurnTimeManager.StartTurn(TurnTimeToShow());
        IsRunning = true;
        // The opening has no time limit, and isn't a player's turn yet.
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
            // This table no longer matches that of the other players. Reconnecting to the match restores it.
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

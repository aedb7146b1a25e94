using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Players;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>Keeps the numbered actions of the match. Moves are added here, and each turn takes its action from here.</summary>
public sealed class ActionProvider(
    MatchManager matchManager, IMatchServer server, ISfsSerializer sfsSerializer, MatchStatusManager matchStatusManager)
{
    readonly List<ActionBase> buffer = [];
    // The numbers of the moves for which the server was already asked. A second request would play for the seat twice.
    readonly HashSet<int> serverActionIds = [];
    int bufferPointer;
    Action<ActionBase>? waitingTurn;

    /// <summary>Sent with each action that is added to the buffer.</summary>
    public Signal<ActionBase> Added { get; } = new();

    bool IsOnline => matchManager.Match?.IsOnline() == true;

    /// <summary>Adds a move made on this computer: numbers it, sends it in an online match and buffers it.</summary>
    public void AddAction(ActionBase action)
    {
        action.Id = CreateNextActionId();
        sfsSerializer.Normalize(action);
        if (IsOnline) server.SendGameAction(WithTable(action));
        AddSilentAction(action);
    }

    /// <summary>
    /// Adds a move that this client made for a seat without a player. Online, several clients may do this at the same time, so
    /// the server is asked to play for the seat instead, and its move comes back from there.
    /// </summary>
    public void AddSimulateAction(ActionBase action, GamePlayer player)
    {
        action.Id = CreateNextActionId();
        action.ownerName = player.Username;
        action.IsSimulateAction = true;
        if (!IsOnline || player.IsHuman()) AddAction(action);
        else if (serverActionIds.Add(action.Id)) server.SendRequestSimulateAction(WithTable(action));
    }

    /// <summary>Adds an action that came from the server.</summary>
    public void AddSilentAction(ActionBase action)
    {
        int nextId = CreateNextActionId();
        // An earlier action was lost. Request it; this one comes again with it.
        if (action.Id > nextId) RequestLostActionsToServer();
        // Actions that are already buffered sometimes arrive again.
        if (action.Id != nextId) return;
        buffer.Add(sfsSerializer.Normalize(action));
        Added.Send(action);
        HandOver();
    }

    public int CountPendingActions() => buffer.Count - bufferPointer;

    /// <summary>The number that the next action gets.</summary>
    public int CreateNextActionId() => buffer.Count;

    /// <summary>The number of the last action; -1 while there is none.</summary>
    public int LastActionIdOnBuffer() => buffer.Count - 1;

    public bool IsBufferEmpty() => buffer.Count == 0;

    public void Reset()
    {
        buffer.Clear();
        serverActionIds.Clear();
        bufferPointer = 0;
        waitingTurn = null;
    }

    /// <summary>Continues from an action in the middle of a match. This client doesn't know the actions before it.</summary>
    public void RestoreBufferFromAction(ActionBase lastAction)
    {
        Reset();
        while (buffer.Count < lastAction.Id) AddSilentAction(new EmptyAction { Id = CreateNextActionId() });
        bufferPointer = buffer.Count;
        AddSilentAction(lastAction);
    }

    /// <summary>Passes the next action to the running turn, now or as soon as there is one.</summary>
    public void RequestNextAction(Action<ActionBase> turn)
    {
        waitingTurn = turn;
        HandOver();
    }

    /// <summary>Called when the running turn ends without an action.</summary>
    public void ForgetTurn() => waitingTurn = null;

    public void RequestLostActionsToServer()
    {
        if (IsOnline) server.RequestLostActions(LastActionIdOnBuffer());
    }

    void HandOver()
    {
        if (waitingTurn is not { } turn || CountPendingActions() == 0) return;
        waitingTurn = null;
        turn(buffer[bufferPointer++]);
    }

    /// <summary>
    /// Adds the state of the table before the action. If the server refuses a shot, it reports how the two tables differ.
    /// </summary>
    ResyncStatus WithTable(ActionBase action) => new(matchStatusManager.SnapStatus(), action);
}

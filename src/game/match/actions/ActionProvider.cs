using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Players;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>The numbered actions of the match, and the way by which moves get in and turns get them out.</summary>
public sealed class ActionProvider(
    MatchManager matchManager, IMatchServer server, ISfsSerializer sfsSerializer, MatchStatusManager matchStatusManager)
{
    readonly List<ActionBase> buffer = [];
    // Numbers already sent for distribution: asking twice would play the seat twice.
    readonly HashSet<int> serverActionIds = [];
    int bufferPointer;
    Action<ActionBase>? waitingTurn;

    /// <summary>The buffer has grown; with its last action.</summary>
    public Signal<ActionBase> Added { get; } = new();

    bool IsOnline => matchManager.Match?.IsOnline() == true;

    /// <summary>Takes a move made on this device: numbers it, sends it in an online match and buffers it.</summary>
    public void AddAction(ActionBase action)
    {
        action.Id = CreateNextActionId();
        sfsSerializer.Normalize(action);
        if (IsOnline) server.SendGameAction(WithTable(action));
        AddSilentAction(action);
    }

    /// <summary>
    /// Takes a move that this device made for a seat. Online, another device may do the same at the same time, so the
    /// server distributes the move and it comes back from there.
    /// </summary>
    public void AddSimulateAction(ActionBase action, GamePlayer player)
    {
        action.Id = CreateNextActionId();
        action.ownerName = player.Username;
        action.IsSimulateAction = true;
        if (!IsOnline || player.IsHuman()) AddAction(action);
        else if (serverActionIds.Add(action.Id)) server.SendRequestSimulateAction(WithTable(action));
    }

    /// <summary>Takes an action that came from the server.</summary>
    public void AddSilentAction(ActionBase action)
    {
        int nextId = CreateNextActionId();
        // Something got lost on the way: this one comes again with it.
        if (action.Id > nextId) RequestLostActionsToServer();
        // What is buffered already comes again now and then.
        if (action.Id != nextId) return;
        buffer.Add(sfsSerializer.Normalize(action));
        Added.Send(action);
        HandOver();
    }

    public int CountPendingActions() => buffer.Count - bufferPointer;

    /// <summary>The number that the next action gets.</summary>
    public int CreateNextActionId() => buffer.Count;

    /// <summary>-1 while there is none.</summary>
    public int LastActionIdOnBuffer() => buffer.Count - 1;

    public bool IsBufferEmpty() => buffer.Count == 0;

    public void Reset()
    {
        buffer.Clear();
        serverActionIds.Clear();
        bufferPointer = 0;
        waitingTurn = null;
    }

    /// <summary>Goes on from an action in the middle of a match; those before it are not known here.</summary>
    public void RestoreBufferFromAction(ActionBase lastAction)
    {
        Reset();
        while (buffer.Count < lastAction.Id) AddSilentAction(new EmptyAction { Id = CreateNextActionId() });
        bufferPointer = buffer.Count;
        AddSilentAction(lastAction);
    }

    /// <summary>Hands the next action to the running turn, now or as soon as there is one.</summary>
    public void RequestNextAction(Action<ActionBase> turn)
    {
        waitingTurn = turn;
        HandOver();
    }

    /// <summary>The running turn ends without an action.</summary>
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

    /// <summary>With the table before it: a server that refuses a shot tells how the two tables differ.</summary>
    ResyncStatus WithTable(ActionBase action) => new(matchStatusManager.SnapStatus(), action);
}

using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Players;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>The numbered actions of the match, and the way by which moves get in and turns get them out.</summary>
public sealed class ActionProvider
{
    readonly List<ActionBase> buffer = [];
    // Numbers already sent for distribution: asking twice would play the seat twice.
    readonly HashSet<int> serverActionIds = [];
    int bufferPointer;
    bool responseFlag;

    [Inject] public Dispatcher ContextDispatcher { get; set; } = null!;
    [Inject] public MatchManager MatchManager { get; set; } = null!;
    [Inject] public IMatchServer Server { get; set; } = null!;
    [Inject] public ISfsSerializer SfsSerializer { get; set; } = null!;
    [Inject] public Resyncronizer Resyncronizer { get; set; } = null!;

    /// <summary>Tells the running turn its action, as <see cref="ActionEvents.RESPONSE_ACTION"/>.</summary>
    public Dispatcher Dispatcher { get; private set; } = new();

    bool IsOnline => MatchManager.Match?.IsOnline() == true;

    /// <summary>Takes a move made on this device: numbers it, sends it in an online match and buffers it.</summary>
    public void AddAction(ActionBase action)
    {
        action.Id = CreateNextActionId();
        SfsSerializer.Normalize(action);
        if (IsOnline) Server.SendGameAction(Resyncronizer.MakeResyncStatus(action));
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
        else if (serverActionIds.Add(action.Id)) Server.SendRequestSimulateAction(Resyncronizer.MakeResyncStatus(action));
    }

    /// <summary>Takes an action that came from the server.</summary>
    public void AddSilentAction(ActionBase action)
    {
        int nextId = CreateNextActionId();
        // Something got lost on the way: this one comes again with it.
        if (action.Id > nextId) RequestLostActionsToServer();
        // What is buffered already comes again now and then.
        if (action.Id != nextId) return;
        buffer.Add(SfsSerializer.Normalize(action));
        ContextDispatcher.Dispatch(ActionEvents.ACTION_ADDED_TO_BUFFER);
        if (responseFlag) RequestNextAction();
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
        responseFlag = false;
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
    public void RequestNextAction()
    {
        responseFlag = CountPendingActions() == 0;
        if (responseFlag) return;
        var action = buffer[bufferPointer++];
        // The table as it is before the action, for a device that comes back to the match.
        Resyncronizer.SnapResyncInfo(action);
        Dispatcher.Dispatch(ActionEvents.RESPONSE_ACTION, action);
    }

    /// <summary>The table is gone, and with it a turn that began while the scene ended and still waits for its action.</summary>
    public void ForgetTurn() => Dispatcher = new();

    public void RequestLostActionsToServer()
    {
        if (IsOnline) Server.RequestLostActions(LastActionIdOnBuffer());
    }
}

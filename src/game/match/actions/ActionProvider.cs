using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

public sealed class ActionProvider : IActionProvider
{
    readonly List<IAction> buffer = [];
    // Numbers already sent for distribution: asking twice would play the seat twice.
    readonly HashSet<int> serverActionIds = [];
    int bufferPointer;
    bool responseFlag;

    [Inject] public Dispatcher contextDispatcher { get; set; } = null!;
    [Inject] public IMatchManager matchManager { get; set; } = null!;
    [Inject] public IMatchServer server { get; set; } = null!;
    [Inject] public ISfsSerializer sfsSerializer { get; set; } = null!;
    [Inject] public ApplicationConfiguration appConfig { get; set; } = null!;
    [Inject] public IResyncronizer resyncronizer { get; set; } = null!;

    public Dispatcher dispatcher { get; } = new();

    bool IsOnline => matchManager.Match?.IsOnline() == true;

    public void AddAction(IAction action)
    {
        action.Id = CreateNextActionId();
        SanitizeAction(action);
        if (IsOnline) server.SendGameAction(resyncronizer.MakeResyncStatus(action));
        AddSilentAction(action);
    }

    public void AddSimulateAction(IAction action, IGamePlayer player)
    {
        action.Id = CreateNextActionId();
        action.ownerName = player.Username;
        action.IsSimulateAction = true;
        if (!IsOnline || player.IsHuman()) AddAction(action);
        else if (serverActionIds.Add(action.Id)) server.SendRequestSimulateAction(resyncronizer.MakeResyncStatus(action));
    }

    public void AddSilentAction(IAction action)
    {
        int nextId = CreateNextActionId();
        if (action.Id > nextId) Resyncronize(action);
        // What is buffered already comes again now and then.
        if (action.Id != nextId) return;
        buffer.Add(SanitizeAction(action));
        contextDispatcher.Dispatch(ActionEvents.ACTION_ADDED_TO_BUFFER);
        if (responseFlag) RequestNextAction();
    }

    public int CountPendingActions() => buffer.Count - bufferPointer;

    public int CreateNextActionId() => buffer.Count;

    public int LastActionIdOnBuffer() => buffer.Count - 1;

    public bool IsBufferEmpty() => buffer.Count == 0;

    public void Reset()
    {
        buffer.Clear();
        serverActionIds.Clear();
        bufferPointer = 0;
        responseFlag = false;
    }

    public void RestoreBufferFromAction(IAction lastAction)
    {
        Reset();
        while (buffer.Count < lastAction.Id) AddSilentAction(new EmptyAction { Id = CreateNextActionId() });
        bufferPointer = buffer.Count;
        AddSilentAction(lastAction);
    }

    public void RequestNextAction()
    {
        responseFlag = CountPendingActions() == 0;
        if (responseFlag) return;
        var action = buffer[bufferPointer++];
        // The table as it is before the action, for a device that comes back to the match.
        resyncronizer.SnapResyncInfo(action);
        dispatcher.Dispatch(ActionEvents.RESPONSE_ACTION, action);
    }

    public void RequestLostActionsToServer()
    {
        if (IsOnline) server.RequestLostActions(LastActionIdOnBuffer());
    }

    /// <summary>
    /// Gives every value the form that it has after its way over the wire, so that the device that acts computes with
    /// the same numbers as those that hear of it.
    /// </summary>
    IAction SanitizeAction(IAction action) =>
        sfsSerializer.Deserialize(action, SfsObject.FromJson(sfsSerializer.Serialize(action).ToJson()));

    void Resyncronize(IAction action)
    {
        int distance = action.Id - CreateNextActionId() + 1;
        if (appConfig.MaxActionDistance < distance) contextDispatcher.Dispatch(CoreEvents.ON_REQUEST_TOTAL_RESYNCRONIZE);
        else RequestLostActionsToServer();
    }
}

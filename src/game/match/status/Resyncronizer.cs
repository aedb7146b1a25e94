using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

public sealed class Resyncronizer : IResyncronizer
{
    bool isWaitingResync;
    ResyncStatus? snapedStatus;

    [Inject] public Dispatcher dispatcher { get; set; } = null!;
    [Inject] public IActionProvider actionProvider { get; set; } = null!;
    [Inject] public IMatchManager matchManager { get; set; } = null!;
    [Inject] public IMatchStatusManager matchStatusManager { get; set; } = null!;
    [Inject] public IMatchServer server { get; set; } = null!;
    [Inject] public ISfsSerializer sfsSerializer { get; set; } = null!;

    public void StartResyncronize()
    {
        isWaitingResync = true;
        server.RequestMatchStatus();
    }

    public void SnapResyncInfo(IAction action) => snapedStatus = MakeResyncStatus(action);

    public void SaveResyncInfo(IMatchStatus matchStatus, IAction lastAction)
    {
        actionProvider.RestoreBufferFromAction(lastAction);
        matchStatusManager.SaveStatus(matchStatus);
    }

    public void ProcessResyncronize()
    {
        if (!isWaitingResync || matchManager.Match is not IOnlineMatch match) return;
        dispatcher.Dispatch(CoreEvents.PRE_PROCESS_RESYNCRONIZE);
        isWaitingResync = false;
        dispatcher.Dispatch(SceneTransitionEvent.OPEN_ANIMATION);
        match.SetAsNewOnlineMatch();
        if (matchStatusManager.RecoverStatus() is { } status) matchStatusManager.ProcessStatus(status);
        dispatcher.Dispatch(CoreEvents.POST_PROCESS_RESYNCRONIZE);
    }

    public ResyncStatus MakeResyncStatus(IAction action) => new(matchStatusManager.SnapStatus(), action);

    public SfsObject? CreateResyncronizeObject(string username) => snapedStatus == null ? null : new SfsObject
    {
        ["M"] = sfsSerializer.Serialize(snapedStatus.matchStatus),
        ["L"] = sfsSerializer.Serialize(snapedStatus.action),
        ["R"] = username,
    };

    public void Reset() => snapedStatus = null;

    public bool IsResyncronizing() => isWaitingResync;
}

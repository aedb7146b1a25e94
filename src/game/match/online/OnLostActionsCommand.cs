using Zorvanta.Game.Net;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>Adds the actions that this client missed. The buffer takes those that come next and drops the rest.</summary>
public sealed class OnLostActionsCommand(ActionResolver actionResolver, ActionProvider actionProvider) : MessageCommand<SfsObject>
{
    protected override void Run(SfsObject message)
    {
        foreach (var lost in message.Get<SfsArray>("a"))
            if (actionResolver.Resolve(lost.As<SfsObject>()) is { } action) actionProvider.AddSilentAction(action);
    }
}

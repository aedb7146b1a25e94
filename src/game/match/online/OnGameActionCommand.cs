using Zorvanta.Game.Net;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>Adds an action of another client, or one that the server distributes to all.</summary>
public sealed class OnGameActionCommand(ActionResolver actionResolver, ActionProvider actionProvider) : MessageCommand<SfsObject>
{
    protected override void Run(SfsObject message)
    {
        if (actionResolver.Resolve(message) is { } action) actionProvider.AddSilentAction(action);
    }
}

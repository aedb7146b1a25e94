using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Match;

/// <summary>An action of another device, or one that the server distributes to all.</summary>
public sealed class OnGameActionCommand(ActionResolver actionResolver, ActionProvider actionProvider) : Command
{
    public override void Execute()
    {
        if (actionResolver.Resolve(((ExtensionResponse)Data!).Data) is { } action) actionProvider.AddSilentAction(action);
    }
}

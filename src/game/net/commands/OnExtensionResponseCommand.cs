using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Net;

/// <summary>Hands a message of the server to the command or view that its code is meant for.</summary>
public sealed class OnExtensionResponseCommand : Command
{
    public override void Execute()
    {
        var response = (ExtensionResponse)Data!;
        Dispatcher.Dispatch(EventGenerator.NameOf(response.Cmd), response);
    }
}

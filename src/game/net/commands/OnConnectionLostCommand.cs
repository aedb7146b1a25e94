using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Net;

public sealed class OnConnectionLostCommand(Reconnection reconnection) : Command
{
    public override void Execute() => reconnection.Begin();
}

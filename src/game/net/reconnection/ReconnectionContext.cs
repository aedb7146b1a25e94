using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Net;

public sealed class ReconnectionContext(Context? root) : MVCSContextBase(root)
{
    protected override void MapMediators() => Mediators.Bind<ReconnectButtonView, ReconnectButtonMediator>();

    protected override void MapCommands() => Commands.Bind(Started).To<ReconnectionStartCommand>().Once();
}

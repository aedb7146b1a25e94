using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Net;

public sealed class ReconnectButtonMediator(ReconnectButtonView view) : Mediator
{
    public override void OnRegister()
    {
        view.Init();
        Listen(CoreEvents.ON_CONNECTION_FAIL, view.OnConnectionFail);
    }
}

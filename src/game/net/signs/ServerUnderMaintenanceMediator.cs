using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Net;

public sealed class ServerUnderMaintenanceMediator(ServerUnderMaintenanceView view, MyTimer timer) : Mediator
{
    /// <summary>Milliseconds in which a change of scene comes to its end.</summary>
    const int Delay = 1300;

    public override void OnRegister() =>
        Listen(CoreEvents.SERVER_UNDER_MAINTENANCE, () => timer.SetTimeout(view.Show, Delay, persistent: true));
}

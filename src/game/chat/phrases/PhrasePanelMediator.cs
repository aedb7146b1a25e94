using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Chat;

public sealed class PhrasePanelMediator(PhrasePanelView view) : Mediator
{
    public override void OnRegister()
    {
        Listen(CoreEvents.PRODUCTS_STATUS_UPDATED, view.Refresh);
        Listen(CoreEvents.SESSION_PLAYER_SAVED, view.Refresh);
    }
}

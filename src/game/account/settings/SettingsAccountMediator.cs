using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Account;

public sealed class SettingsAccountMediator(SettingsAccountView view) : Mediator
{
    public override void OnRegister()
    {
        Listen(CoreEvents.SESSION_PLAYER_SAVED, view.Render);
        Listen(CoreEvents.SESSION_PLAYER_CHANGED, view.Render);
    }
}

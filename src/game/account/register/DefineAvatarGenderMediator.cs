/*
 * Calls the view's GoOn when CoreEvents.SESSION_PLAYER_SAVED arrives, and holds no state besides
 * the view.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Account;

public sealed class DefineAvatarGenderMediator(DefineAvatarGenderView view) : Mediator
{
    public override void OnRegister() => Listen(CoreEvents.SESSION_PLAYER_SAVED, view.GoOn);
}

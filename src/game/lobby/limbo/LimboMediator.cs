using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;

namespace Zorvanta.Game.Lobby;

public sealed class LimboMediator(LimboView view) : Mediator
{
    public override void OnRegister()
    {
        Listen(CoreEvents.ON_GO_HOME, view.ExitLimbo);
        Listen(CoreEvents.SESSION_PLAYER_SAVED, view.OnPlayerSaved);
        Listen<OnlineMatch>(CoreEvents.MATCH_CREATED_FROM_ROOM, view.OnMatchCreated);
    }
}

using Zorvanta.Contract;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Account;

/// <summary>Who plays at this device, and how he logs in.</summary>
public sealed class AccountSubsystem : Subsystem
{
    public override void LoadServices(Context context)
    {
        context.Injector.Share<Login>();
        context.Injector.Share<Settings>();
        context.Injector.Share<PlayerStatusManager>();
        context.Injector.Share<PlayerLoginDtoRepository>();
        var session = (Session)context.Injector.Create(typeof(Session));
        context.Injector.Share(session);
        context.Injector.Share<ISession>(session);
    }

    public override void LoadCommands(Context context)
    {
        context.Dispatcher.AddListener(
            CoreEvents.ON_JOIN_ROOM, () => context.Injector.Get<PlayerStatusManager>().UpdateOnlineMatchStatus());
        context.Commands.Bind(CoreEvents.ON_LOGIN).To<OnLoginCommand>();
        context.Messages.Bind<OnRegisterGuestResponseCommand>(ExtensionRequestTypes.REGISTER_GUEST_RESPONSE);
        context.Messages.Bind<SyncSessionPlayerResponseCommand>(ExtensionRequestTypes.SYNC_SESSION_PLAYER_RESPONSE);
        context.Bridge.Add(
            CoreEvents.ON_LOGIN_ERROR, CoreEvents.SESSION_PLAYER_CHANGED, CoreEvents.SESSION_PLAYER_SAVED,
            CoreEvents.SESSION_SETTINGS_UPDATED, CoreEvents.REGISTER_GUEST_RESULT);
    }
}

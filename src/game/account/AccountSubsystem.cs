using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Account;

/// <summary>Who plays at this device, and how he logs in.</summary>
public sealed class AccountSubsystem : Subsystem
{
    public override void LoadServices(Context context)
    {
        context.Injector.Bind<Login>().To<Login>().ToSingleton().CrossContext();
        context.Injector.Bind<PlayerLoginDtoRepository>().To<PlayerLoginDtoRepository>().ToSingleton().CrossContext();
        var session = (Session)context.Injector.Create(typeof(Session));
        context.Injector.Bind<Session>().ToValue(session).CrossContext();
        context.Injector.Bind<ISession>().ToValue(session).CrossContext();
    }

    public override void LoadCommands(Context context) => context.Commands.Bind(CoreEvents.ON_LOGIN).To<OnLoginCommand>();
}

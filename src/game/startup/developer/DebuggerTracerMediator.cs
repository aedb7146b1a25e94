using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Startup;

/// <summary>Shows the console to the developers that the settings name, at each log-in anew.</summary>
public sealed class DebuggerTracerMediator(DebuggerTracerView view, GameSettings settings, Context context) : Mediator
{
    public override void OnRegister()
    {
        Listen(CoreEvents.ON_SESSION_LOGIN_COMPLETE, Decide);
        // A guest's log-in never completes a session, and a developer may be one.
        Listen(CoreEvents.ON_LOGIN, Decide);
    }

    void Decide()
    {
        string? name = context.Injector.Get<ISession>().Player?.Username;
        view.Object.IsActive = settings.DeveloperAccounts.Contains(name, StringComparer.OrdinalIgnoreCase)
            || settings.DeveloperServerName.Length > 0 && settings.DeveloperServerName == settings.ServerName;
    }
}

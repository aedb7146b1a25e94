using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

public sealed class MatchSubsystem : Subsystem
{
    public override void LoadServices(Context context) => MatchServices.Bind(context.Injector);

    public override void LoadCommands(Context context) => MatchServices.BindCommands(context);
}

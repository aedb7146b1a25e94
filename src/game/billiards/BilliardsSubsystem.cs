using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Billiards;

public sealed class BilliardsSubsystem : Subsystem
{
    public override void LoadServices(Context context) =>
        context.Injector.Bind<ApplicationConfiguration>().To<ConfigGame>().ToSingleton().CrossContext();
}

using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Lobby;

public sealed class HomeStrange : ContextView
{
    protected override Context CreateContext(Context? root) => new HomeContext(root);

    sealed class HomeContext(Context? root) : MVCSContextBase(root)
    {
        protected override void MapMediators() => Mediators.Bind<HomeView, NullMediator>();

        protected override void MapCommands() => Commands.Bind(Started).To<OnHomeStartCommand>().Once();
    }
}

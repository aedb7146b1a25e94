using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Kernel;

/// <summary>The end of the road for a version that the server no longer takes.</summary>
public sealed class UpgradeAppSceneStrange : ContextView
{
    protected override Context CreateContext(Context? root) => new UpgradeAppSceneContext(root);

    sealed class UpgradeAppSceneContext(Context? root) : MVCSContextBase(root)
    {
        protected override void MapMediators() => Mediators.Bind<UpgradeApplicationView, NullMediator>();
    }
}

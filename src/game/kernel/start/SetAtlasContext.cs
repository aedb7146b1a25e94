using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Kernel;

public sealed class SetAtlasContext(Context? root) : MVCSContextBase(root)
{
    protected override void MapCommands() => Commands.Bind(Started).To<OnSetAtlasStartCommand>().Once();
}

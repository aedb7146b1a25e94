using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Kernel;

/// <summary>The scene behind the closed curtain in which the flags load and the server is called.</summary>
public sealed class SetAtlasStrange : ContextView
{
    protected override Context CreateContext(Context? root) => new SetAtlasContext(root);
}

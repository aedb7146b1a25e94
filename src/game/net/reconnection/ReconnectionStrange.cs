using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Net;

public sealed class ReconnectionStrange : ContextView
{
    protected override Context CreateContext(Context? root) => new ReconnectionContext(root);
}

/*
 * Hands a zone name to the injected GameChange and keeps no state of its own.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Lobby;

public sealed class MoreGamesView : View
{
    [Inject] public GameChange GameChange { get; set; } = null!;

    public void GoTo(string zone) => GameChange.GoTo(zone);
}

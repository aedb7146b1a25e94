using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

/// <summary>The scene "DebugMatch": begins a match on this device at once, without a log-in.</summary>
public sealed class DebugMatchStrange() : ContextView(scene => scene.AtStart<StartDebugMatchCommand>())
{
    sealed class StartDebugMatchCommand(OfflineMatchStarter matches, MyTimer timer) : Command
    {
        /// <summary>In milliseconds: the game's own start comes first.</summary>
        const int START_DELAY = 1000;

        public override void Execute() => timer.SetTimeout(matches.Start, START_DELAY);
    }
}

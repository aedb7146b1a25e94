using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

/// <summary>The scene "DebugMatch": starts an offline match at once, without a log-in.</summary>
public sealed class DebugMatchStrange() : ContextView(scene => scene.AtStart<StartDebugMatchCommand>())
{
    sealed class StartDebugMatchCommand(OfflineMatchStarter matches, MyTimer timer) : Command
    {
        /// <summary>In milliseconds. Lets the program finish its own start first.</summary>
        const int START_DELAY = 1000;

        public override void Execute() => timer.SetTimeout(matches.Start, START_DELAY);
    }
}

/*
 * Hands the manager's current match to the environment; a match must be set by then.
 */
using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

public sealed class SnapEnvironmentCommand(PreMatchEnvironment environment, MatchManager matchManager) : Command
{
    public override void Execute() => environment.SnapEnvironment(matchManager.Match!);
}

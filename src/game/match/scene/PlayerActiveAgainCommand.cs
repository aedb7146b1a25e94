using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

public sealed class PlayerActiveAgainCommand(ITurnTimeManager turnTimeManager) : Command
{
    public override void Execute() => turnTimeManager.ResetConsecutiveTimeout();
}

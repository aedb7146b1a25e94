using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

public sealed class PlayerActiveAgainCommand(TurnTimeManager turnTimeManager) : Command
{
    public override void Execute() => turnTimeManager.ResetConsecutiveTimeout();
}

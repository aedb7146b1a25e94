using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

/// <summary>An action came too early: the ones before it are fetched.</summary>
public sealed class OnTotalResyncronizeCommand(ActionProvider actionProvider) : Command
{
    public override void Execute() => actionProvider.RequestLostActionsToServer();
}

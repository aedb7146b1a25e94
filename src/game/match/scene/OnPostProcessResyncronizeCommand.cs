using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

/// <summary>Asks for what was played while this device caught up.</summary>
public sealed class OnPostProcessResyncronizeCommand(ActionProvider actionProvider, MyTimer timer) : Command
{
    const int LOST_ACTIONS_DELAY = 3000;

    public override void Execute() => timer.SetTimeout(actionProvider.RequestLostActionsToServer, LOST_ACTIONS_DELAY);
}

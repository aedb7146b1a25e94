/*
 * Announces the board by dispatching BOARD_READY with the board provider as its data.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

public sealed class StartCommand(PoolBoardProvider boardProvider) : Command
{
    public override void Execute()
    {
        Dispatcher.Dispatch(GameEvents.BOARD_READY, boardProvider);
    }
}

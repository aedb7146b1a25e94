using Zorvanta.Engine.Contexts;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

public sealed class StartCommand(
    PoolBoardProvider boardProvider, PoolBoardTransformer boardtransformer,
    PoolTableConfig poolConfig, ITableScene scene) : Command
{
    public override void Execute()
    {
        boardtransformer.InitializeRatio(scene.TableWidth, poolConfig.tableWidth);
        Dispatcher.Dispatch(GameEvents.BOARD_READY, boardProvider);
    }
}

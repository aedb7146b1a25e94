using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Billiards;

public sealed class InitializeCommand(GameLoop gameLoop, PhysicEngineBridge physicBridge, TableSounds sounds) : Command
{
    public override void Execute()
    {
        gameLoop.Start();
        physicBridge.DisablePhysic();
        sounds.Prepare();
    }
}

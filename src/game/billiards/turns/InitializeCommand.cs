using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

public sealed class InitializeCommand(GameLoop gameLoop, PhysicEngineBridge physicBridge, IFXManager fxManager) : Command
{
    public override void Execute()
    {
        gameLoop.Start();
        physicBridge.DisablePhysic();
        // Silently, so that the first shot doesn't wait for its sounds.
        string[] sounds = [FXConst.Ball_Hit_Ball_Soft, FXConst.Breaking, FXConst.Pocketing_Ball, FXConst.Table_Rail];
        foreach (string sound in sounds) fxManager.Play(sound, 0, unique: false);
    }
}

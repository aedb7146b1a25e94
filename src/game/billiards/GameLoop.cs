namespace Zorvanta.Game.Billiards;

/// <summary>Updates the match. The scene calls it at every fixed step.</summary>
public sealed class GameLoop(PhysicEngineBridge physicBridge, ShotPreview preview)
{
    public void OnFixedStep()
    {
        physicBridge.UpdatePhysicEngine();
        preview.OnFixedStep();
    }
}

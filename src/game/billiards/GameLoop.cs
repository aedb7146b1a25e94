namespace Zorvanta.Game.Billiards;

/// <summary>The pulse of the match: the scene calls it at every fixed step.</summary>
public sealed class GameLoop(PhysicEngineBridge physicBridge, ShotPreview preview)
{
    public void OnFixedStep()
    {
        physicBridge.UpdatePhysicEngine();
        preview.OnFixedStep();
    }
}

using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;

namespace Zorvanta.Game.Lobby;

/// <summary>Whoever starts the program wants to play: until there is more to do here, he goes straight on to a table.</summary>
public sealed class OnHomeStartCommand(ISceneController sceneController, OfflineMatchStarter offlineMatches, MyTimer timer) : Command
{
    public override void Execute()
    {
        if (sceneController.SceneChangeInfo.LastScene == SceneController.SETATLAS_SCENE_NAME) timer.Defer(offlineMatches.Start);
    }
}

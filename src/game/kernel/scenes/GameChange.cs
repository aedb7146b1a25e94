namespace Zorvanta.Game.Kernel;

/// <summary>Ends the running game and starts another one on the same stage.</summary>
public delegate void GameStarter(GameSettings settings);

/// <summary>
/// Switches to another game kind in the same window. The running game ends completely, and the new one logs the player in as at
/// any start.
/// </summary>
public sealed class GameChange(
    GameStarter start, GameSettings settings, ISceneController sceneController, MyTimer timer)
{
    /// <summary>Time for the curtain to close and the music to fade, in milliseconds.</summary>
    const int ClosingTime = 400;

    bool isUnderWay;

    public void GoTo(string zone)
    {
        if (isUnderWay || sceneController.IsNeededAtTable) return;
        isUnderWay = true;
        sceneController.Leaving.Send();
        // Persistent, because a disconnect meanwhile changes the scene, and the game kind should change nevertheless.
        timer.SetTimeout(() =>
        {
            isUnderWay = false;
            // A match with the player may have started meanwhile.
            if (sceneController.IsNeededAtTable) return;
            // Removes the objects that belong to the scene but stand outside it.
            sceneController.Left.Send();
            start(settings with { Zone = zone });
        }, ClosingTime, persistent: true);
    }
}

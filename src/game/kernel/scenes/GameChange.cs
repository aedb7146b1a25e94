namespace Zorvanta.Game.Kernel;

/// <summary>Ends the running game and starts another one on the same stage.</summary>
public delegate void GameStarter(GameSettings settings);

/// <summary>
/// The way to another game kind in the same window. The running game ends with all that it holds, and the other one logs the
/// player in as at any start.
/// </summary>
public sealed class GameChange(
    GameStarter start, GameSettings settings, ISceneController sceneController, MyTimer timer)
{
    /// <summary>Milliseconds in which the curtain closes and the music fades.</summary>
    const int ClosingTime = 400;

    bool isUnderWay;

    public void GoTo(string zone)
    {
        if (isUnderWay || sceneController.IsExpected) return;
        isUnderWay = true;
        sceneController.Leaving.Send();
        // Persistent: a line that breaks meanwhile changes the scene, and the player's wish stays.
        timer.SetTimeout(() =>
        {
            isUnderWay = false;
            // Meanwhile somebody has sat down with him here.
            if (sceneController.IsExpected) return;
            // What stands beside the scene has to go with it.
            sceneController.Left.Send();
            start(settings with { Zone = zone });
        }, ClosingTime, persistent: true);
    }
}

using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Challenges;

/// <summary>Opens the challenge panel, one at a time: the others wait for their turn.</summary>
public sealed class ChallengePanels(
    IPanelLoader panelLoader, ChallengeManager challenges, ISceneController sceneController)
{
    /// <summary>Lets the player say where and what he wants to play.</summary>
    public void Choose(Player player) => Open()?.StartChallenge(player);

    /// <summary>
    /// Asks the player for his answer to the oldest challenge, if there is one. At a table, and over its result, he is left
    /// in peace: the challenge waits until he leaves.
    /// </summary>
    /// <returns>Whether there was something to ask.</returns>
    public bool ShowNext()
    {
        if (challenges.NextReceived is not { } next || sceneController.IsCurrentScene(SceneController.MATCH_SCENE_NAME))
            return false;
        Open()?.ChallengeReceived(next);
        return true;
    }

    ChallengeWidgetView? Open() => panelLoader.HasPanel(ChallengeWidgetView.RESOURCES_NAME) ? null
        : panelLoader.Go<ChallengeWidgetView>(new PopUpPanelLoaderModel(ChallengeWidgetView.RESOURCES_NAME));
}

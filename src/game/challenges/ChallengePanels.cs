using Zorvanta.Engine;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Challenges;

/// <summary>Opens the challenge panels, one at a time: the others wait for their turn.</summary>
public sealed class ChallengePanels(
    Stage stage, IPanelLoader panelLoader, ChallengeManager challenges, MyTimer timer)
{
    /// <summary>What the player chose last for a match of his own making; the next one begins with it.</summary>
    public IConfigDefinition? LastConfiguration { get; set; }

    /// <summary>Lets the player say where he wants to play somebody.</summary>
    public void Choose(Player player) =>
        Open<ChallengeWidgetView>(ChallengeWidgetView.RESOURCES_NAME)?.StartChallenge(player);

    /// <summary>Lets the player say where, what and with whom else he wants to play.</summary>
    /// <param name="offered">The modes that there are.</param>
    public void Configure(Player player, IConfigDefinition offered) =>
        Open<CustomChallengeWidgetView>(CustomChallengeWidgetView.RESOURCES_NAME)?.StartChallenge(player, offered);

    /// <summary>
    /// Asks the player for his answer to the oldest challenge, if there is one. At a table, over its result and at the slot
    /// machines he is left in peace: the challenge waits until he leaves.
    /// </summary>
    /// <returns>Whether there was something to ask.</returns>
    public bool ShowNext()
    {
        if (challenges.NextReceived is not { } next || stage.SceneName == SceneController.MATCH_SCENE_NAME
            || stage.SceneName.StartsWith(SceneController.SLOTS_SCENE_PREFIX, StringComparison.Ordinal))
        {
            return false;
        }
        Open<ChallengeWidgetView>(ChallengeWidgetView.RESOURCES_NAME)?.ChallengeReceived(next);
        return true;
    }

    /// <summary>A panel has gone, and with it what the player wanted; the next challenge has its turn.</summary>
    internal void Leave(Challenge? challenge)
    {
        if (challenge != null) challenges.Reject(challenge);
        // When the whole scene goes, nothing more opens in it.
        var scene = stage.Scene;
        timer.Defer(() =>
        {
            if (stage.Scene == scene) ShowNext();
        });
    }

    T? Open<T>(string panel) where T : Component =>
        panelLoader.HasPanel(ChallengeWidgetView.RESOURCES_NAME) || panelLoader.HasPanel(CustomChallengeWidgetView.RESOURCES_NAME)
            ? null : panelLoader.Go<T>(new PopUpPanelLoaderModel(panel));
}

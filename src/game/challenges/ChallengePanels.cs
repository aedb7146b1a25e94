using Zorvanta.Engine;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Players;
using Zorvanta.Game.Slots;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Challenges;

/// <summary>Opens the challenge panels, one at a time: the others wait for their turn.</summary>
public sealed class ChallengePanels(
    Stage stage, IPanelLoader panelLoader, ChallengeManager challenges, MatchManager matches, MyTimer timer)
{
    /// <summary>Milliseconds from the end of a scene until the next one has opened its own panels.</summary>
    const int Arrival = 300;

    /// <summary>What the player chose last for a match of his own making; the next one begins with it.</summary>
    public IConfigDefinition? LastConfiguration { get; set; }

    /// <summary>
    /// Whether the player may go home to answer: from the slot machines and from the result of a match, but not from a table.
    /// </summary>
    internal bool CanBeTold => SlotsScenes.Has(stage.SceneName)
        || stage.SceneName == MatchScenes.Match && matches.Match?.IsRunning == false;

    /// <summary>Lets the player say where he wants to play somebody.</summary>
    public void Choose(Player player) => OpenChallenge()?.StartChallenge(player);

    /// <summary>Lets the player say where, what and with whom else he wants to play.</summary>
    /// <param name="offered">The modes that there are.</param>
    public void Configure(Player player, IConfigDefinition offered) =>
        Open<CustomChallengeWidgetView>(CustomChallengeWidgetView.RESOURCES_NAME, view => view.CurrentChallenge)
            ?.StartChallenge(player, offered);

    /// <summary>
    /// Asks the player for his answer to the oldest challenge, if there is one. At a table, over its result, at the slot machines
    /// and where he looks for another match he is left in peace: the challenge waits until he leaves.
    /// </summary>
    /// <returns>Whether there was something to ask.</returns>
    public bool ShowNext()
    {
        if (challenges.NextReceived is not { } next || stage.SceneName is MatchScenes.Match or LobbyScenes.Limbo
            || SlotsScenes.Has(stage.SceneName))
        {
            return false;
        }
        // The scene has no place for panels yet.
        if (!panelLoader.IsReady) ChangeScene();
        else OpenChallenge()?.ChallengeReceived(next);
        return true;
    }

    /// <summary>A challenge that nobody has answered outlives the scene: the player is asked again in the next one.</summary>
    internal void ChangeScene() => timer.SetTimeout(() => ShowNext(), Arrival, persistent: true);

    ChallengeWidgetView? OpenChallenge() =>
        Open<ChallengeWidgetView>(ChallengeWidgetView.RESOURCES_NAME, view => view.CurrentChallenge);

    T? Open<T>(string panel, Func<T, Challenge?> challenge) where T : Component
    {
        if (panelLoader.HasPanel(ChallengeWidgetView.RESOURCES_NAME)
            || panelLoader.HasPanel(CustomChallengeWidgetView.RESOURCES_NAME))
        {
            return null;
        }
        var model = new PopUpPanelLoaderModel(panel);
        var view = panelLoader.Go<T>(model);
        model.Closed = () => Leave(challenge(view));
        return view;
    }

    /// <summary>The player has closed a panel, and wants no match; the next challenge has its turn.</summary>
    void Leave(Challenge? open)
    {
        if (open != null) challenges.Reject(open);
        timer.Defer(() => ShowNext());
    }
}

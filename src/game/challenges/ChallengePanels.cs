using Zorvanta.Engine;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Players;
using Zorvanta.Game.Slots;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Challenges;

/// <summary>Opens the challenge panels, one at a time. Other challenges wait until the panel is closed.</summary>
public sealed class ChallengePanels(
    Stage stage, IPanelLoader panelLoader, ChallengeManager challenges, MatchManager matches, MyTimer timer)
{
    /// <summary>Milliseconds from the end of a scene until the next one has opened its own panels.</summary>
    const int Arrival = 300;

    /// <summary>The modes that the player chose last for a custom challenge. The next one starts with them.</summary>
    public IConfigDefinition? LastConfiguration { get; set; }

    /// <summary>
    /// Whether to notify the player of a challenge that they can answer in the lobby. This is so at the slot machines and at the
    /// result of a match, but not during a match.
    /// </summary>
    internal bool CanBeTold => SlotsScenes.Has(stage.SceneName)
        || stage.SceneName == MatchScenes.Match && matches.Match?.IsRunning == false;

    /// <summary>Opens the panel of a challenge, where the player chooses the venue.</summary>
    public void Choose(Player player) => OpenChallenge()?.StartChallenge(player);

    /// <summary>
    /// Opens the panel of a custom challenge, where the player chooses the venue, the modes and further players.
    /// </summary>
    /// <param name="offered">The modes to choose from.</param>
    public void Configure(Player player, IConfigDefinition offered) =>
        Open<CustomChallengeWidgetView>(CustomChallengeWidgetView.RESOURCES_NAME, view => view.CurrentChallenge)
            ?.StartChallenge(player, offered);

    /// <summary>
    /// Shows the oldest open challenge, if there is one. In a match, at its result, at the slot machines and in the waiting room,
    /// the player isn't disturbed: the challenge waits until they leave.
    /// </summary>
    /// <returns>Whether there was a challenge to show.</returns>
    public bool ShowNext()
    {
        if (challenges.NextReceived is not { } next || stage.SceneName is MatchScenes.Match or LobbyScenes.Limbo
            || SlotsScenes.Has(stage.SceneName))
        {
            return false;
        }
        // The scene can't show panels yet.
        if (!panelLoader.IsReady) ChangeScene();
        else OpenChallenge()?.ChallengeReceived(next);
        return true;
    }

    /// <summary>Shows an unanswered challenge again in the next scene.</summary>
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

    /// <summary>Rejects the challenge whose panel the player has closed, and shows the next one.</summary>
    void Leave(Challenge? open)
    {
        if (open != null) challenges.Reject(open);
        timer.Defer(() => ShowNext());
    }
}

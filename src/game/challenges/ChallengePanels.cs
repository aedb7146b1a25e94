using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Challenges;

/// <summary>Opens the challenge panel, one at a time: the others wait for their turn.</summary>
public sealed class ChallengePanels(IPanelLoader panelLoader, ChallengeManager challenges)
{
    /// <summary>Lets the player say where and what he wants to play.</summary>
    public void Choose(Player player) => Open()?.StartChallenge(player);

    /// <summary>Asks the player for his answer to the oldest challenge, if there is one.</summary>
    public void ShowNext()
    {
        if (challenges.NextReceived is { } next) Open()?.ChallengeReceived(next);
    }

    ChallengeWidgetView? Open() => panelLoader.HasPanel(ChallengeWidgetView.RESOURCES_NAME) ? null
        : panelLoader.Go<ChallengeWidgetView>(new PopUpPanelLoaderModel(ChallengeWidgetView.RESOURCES_NAME));
}

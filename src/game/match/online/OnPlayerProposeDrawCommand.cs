using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>Runs when another player offers a draw. Asks the player at this computer for an answer.</summary>
public sealed class OnPlayerProposeDrawCommand(
    MatchManager matchManager, DrawManager drawManager, INotificationPanelLauncher notifications, IFXManager fxManager) : Command
{
    public override void Execute()
    {
        if (matchManager.Match is not { } match) return;
        drawManager.RequestDraw(match);
        fxManager.Play(FXConst.QUESTION, 1);
        notifications.Confirm(Trans.Game.player_has_proposed_draw, accepted: () =>
        {
            drawManager.AcceptDraw();
            if (!match.Is2PlayersMode()) notifications.Toast(Trans.Game.waiting_draw);
        }, cancelled: drawManager.RejectDraw, about: Question.DRAW_OFFER);
    }
}

using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>Somebody wants to play on. A computer player seems to think about it.</summary>
public sealed class OnPlayerRejectDrawCommand(
    PlayerManager playerManager, DrawManager drawManager, INotificationPanelLauncher notifications, MyTimer timer, Random random)
    : Command
{
    public override void Execute()
    {
        bool thinks = playerManager.Players.Any(player => player.IsNpc());
        timer.SetTimeout(() =>
        {
            // Whoever rejected it himself knows already.
            if (drawManager.IsProposalOpen()) notifications.Toast(Trans.Game.reject_draw);
            drawManager.ServerRejectsDraw();
            notifications.Withdraw(Question.DRAW_OFFER);
        }, thinks ? random.Next(2000, 4000) : 0);
    }
}

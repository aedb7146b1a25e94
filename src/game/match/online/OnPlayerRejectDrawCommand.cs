using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>
/// Runs when a draw was rejected. With a house player at the table the answer is delayed, as if it were thinking.
/// </summary>
public sealed class OnPlayerRejectDrawCommand(
    PlayerManager playerManager, DrawManager drawManager, INotificationPanelLauncher notifications, MyTimer timer, Random random)
    : Command
{
    public override void Execute()
    {
        bool thinks = playerManager.Players.Any(player => player.IsNpc());
        timer.SetTimeout(() =>
        {
            // A player who rejected the draw themselves has already closed the proposal, and needs no message.
            if (drawManager.IsProposalOpen()) notifications.Toast(Trans.Game.reject_draw);
            drawManager.ServerRejectsDraw();
            notifications.Withdraw(Question.DRAW_OFFER);
        }, thinks ? random.Next(2000, 4000) : 0);
    }
}

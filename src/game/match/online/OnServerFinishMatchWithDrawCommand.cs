using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>
/// Runs when all players have agreed on a draw. With a house player at the table the end is delayed, as if it were thinking.
/// </summary>
public sealed class OnServerFinishMatchWithDrawCommand(
    PlayerManager playerManager, TurnTimeManager turnTimeManager, MatchFinisher matchFinisher,
    INotificationPanelLauncher notifications, MyTimer timer, Random random) : Command
{
    public override void Execute()
    {
        turnTimeManager.StopTurn();
        bool thinks = playerManager.Players.Any(player => player.IsNpc());
        timer.SetTimeout(() =>
        {
            notifications.ForceCloseToast();
            matchFinisher.FinalizeWithDraw();
        }, thinks ? random.Next(500, 2000) : 0);
    }
}

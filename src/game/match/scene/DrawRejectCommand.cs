using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

public sealed class DrawRejectCommand(IMatchServer server, INotificationPanelLauncher notifications) : Command
{
    public override void Execute()
    {
        server.RequestRejectDraw();
        notifications.Toast(Trans.Game.reject_draw);
    }
}

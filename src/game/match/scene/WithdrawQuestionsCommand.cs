using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>The match is over, or the table gone: nobody needs to answer any more what was asked about them.</summary>
public sealed class WithdrawQuestionsCommand(INotificationPanelLauncher notifications) : Command
{
    public override void Execute()
    {
        notifications.Withdraw(Question.MATCH);
        notifications.Withdraw(Question.DRAW_OFFER);
    }
}

using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Account;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

public sealed class OnHomeStartCommand(
    PlayerStatusManager playerStatus, HomeGreetings greetings, ISceneController sceneController, IAdsManager ads,
    IPanelLoader panelLoader) : Command
{
    public override void Execute()
    {
        // A match is waiting for the player, who only passes through the lobby.
        if (sceneController.IsNeededAtTable) return;
        playerStatus.UpdateIdleStatus();
        greetings.Greet();
        ads.Show(() => panelLoader.Go(new PopUpPanelLoaderModel(BecomeVipView.RESOURCES_NAME)));
    }
}

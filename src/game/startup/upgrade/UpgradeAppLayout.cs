using Zorvanta.Engine.Display;
using Zorvanta.Game.Account;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Startup;

static class UpgradeAppLayout
{
    public static DisplayObject Build(string zone)
    {
        var button = Buttons.Primary(() => Trans.UpgradeApp.UPGRADE, width: 280).At(0, -242);
        var view = new UpgradeApplicationView
        {
            MainText = Texts.Create(() => "", Typography.Body, Palette.Ivory, 560).At(0, -62),
            UpgradeButton = button,
        };
        return StartPicture.Build(StartScenes.UpgradeApp, zone, isWaiting: false).WithOwnTable().With(
            Surfaces.Board(664, 280).At(0, -166).With(view),
            view.Message.With(Texts.Title(() => Trans.UpgradeApp.UPGRADE_UP), view.MainText).At(0, -80),
            button);
    }
}

using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Game.Chat;
using Zorvanta.Game.Startup;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Ui;

/// <summary>Clicks random buttons faster than panels can move, and changes scenes in the middle of it.</summary>
public sealed class RestlessVisitorTest
{
    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    [InlineData(39)]
    [InlineData(41)]
    public void RandomClicksNeverGetTheGameStuck(int seed)
    {
        using var game = new OnlineGame(settings: new() { FirstScene = "Gallery" });
        var (host, stage, random) = (game, game.Stage, new Random(seed));
        ArriveAtGallery();
        for (int i = 0; i < 400; i++)
        {
            switch (random.Next(12))
            {
                case 0: host.Press(Key.Escape); break;
                case 1: host.Press(Key.Enter); break;
                case 2: host.Press(Key.F1); break;
                default:
                    var buttons = stage.Root.GetInTree<Button>().Where(button => button.IsShown).ToList();
                    if (buttons.Count > 0) host.MoveTo(buttons[random.Next(buttons.Count)].Object);
                    host.Press();
                    host.Release();
                    break;
            }
            host.Run(random.Next(4) == 0 ? random.NextDouble() : 0.02);
        }

        // Whatever is open now, the player must be able to close it.
        host.Run(15);
        var notifications = stage.Kept.GetInTree<NotificationPanelView>().Single();
        var chat = stage.Kept.GetInTree<ChatWidgetView>().Single();
        while (notifications.IsOpen || chat.IsOpen)
        {
            host.Press(Key.Escape);
            host.Run(1);
        }
        game.Get<Gallery>().ShowList(stage.RootContext!.Injector);
        ArriveAtGallery();
        host.Run(1);
        Assert.Equal(0, stage.Kept.GetInTree<Camera>().Max(camera => camera.Blur));
        host.Click(stage.Scene!.GetInTree<Button>().First(button => button.IsShown).Object);

        // The clicks may have led to another game kind, which has a curtain of its own.
        void ArriveAtGallery() => host.RunUntil(() => game.Scene == "Gallery"
            && stage.Kept.GetInTree<SceneTransitionView>().Single().Object.Alpha == 0, "gallery");
    }
}

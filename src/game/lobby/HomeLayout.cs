using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

static class HomeLayout
{
    public static DisplayObject Build(string zone)
    {
        var view = new HomeView();
        return new DisplayObject("Home")
        {
            Components = { new ContextView(home => home.Commands.Bind(Context.Started).To<OnHomeStartCommand>()) },
            Children =
            {
                StartPicture.Build("Main", zone, isWaiting: false).With(view).With(
                    Buttons.Primary(() => Trans.HomeButtons.PLAY_OFFLINE, () => view.PlayOffline(), 340, Icons.Play).At(0, -90)),
            },
        };
    }
}

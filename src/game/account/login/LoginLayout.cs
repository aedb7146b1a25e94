/*
 * Builds the log-in scene: the start picture with a LoginView and three buttons, spaced 80 units
 * apart, that call it.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

static class LoginLayout
{
    const float Width = 360;

    public static DisplayObject Build(string zone)
    {
        // Created before the buttons, because their handlers capture this instance, whose injected
        // services they use only when clicked.
        var view = new LoginView();
        return new DisplayObject("Login")
        {
            Children =
            {
                StartPicture.Build("Main", zone, isWaiting: false).With(view).With(
                    Buttons.Primary(() => Trans.Login.Login_, () => view.LogIn(), Width, Icons.User).At(0, -30),
                    Buttons.Secondary(() => Trans.Login.REGISTER, () => view.Register(), Width, Icons.Plus).At(0, -110),
                    Buttons.Quiet(() => Trans.Login.PlayAsGuest, () => view.LoginAsGuest(), Width, Icons.Play).At(0, -190)),
            },
        };
    }
}

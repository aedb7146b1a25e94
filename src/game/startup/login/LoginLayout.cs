using Zorvanta.Engine.Display;
using Zorvanta.Game.Account;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Startup;

static class LoginLayout
{
    const float Width = 360, Gap = 19, Bottom = -306;

    public static DisplayObject Build(string zone)
    {
        var view = new LoginView();
        return new DisplayObject("Login")
        {
            Children =
            {
                StartPicture.Build("Main", zone, isWaiting: false).WithOwnTable().With(view).With(
                    Surfaces.Board(Width + 72, Gap, Pivots.Bottom,
                        Buttons.Primary(() => Trans.Login.Login_, () => view.LogIn(), Width, Icons.User).With(new EnterButton()),
                        Buttons.Secondary(() => Trans.Login.REGISTER, () => view.Register(), Width, Icons.Plus),
                        FacebookButtonView.Create(ButtonLook.Secondary, Width, Measures.ButtonHeight),
                        Buttons.Quiet(() => Trans.Login.PlayAsGuest, () => view.LoginAsGuest(), Width, Icons.Play)).At(0, Bottom)),
            },
        };
    }
}

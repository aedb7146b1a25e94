using Zorvanta.Engine.Display;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Net;

static class ReconnectionLayout
{
    const float Width = 640, Height = 404;

    /// <summary>The position of the button below the card, which depends on the reason for the disconnect.</summary>
    const float AsideY = -Height / 2 - 56;

    public static DisplayObject Build()
    {
        ReconnectButtonView view = null!;
        var message = Texts.Body(() => "", Width - 2 * Measures.Margin).At(0, -14);
        var logout = Buttons.Secondary(() => Trans.Reconnection.login_new_user, () => view.Logout(), 340).At(0, AsideY);
        var help = Buttons.Quiet(() => Trans.Reconnection.HELP, () => view.GoToHelpUrl(), 340).At(0, AsideY);
        view = new ReconnectButtonView
        {
            Message = message.Get<LocalizedText>()!,
            LogoutButton = logout,
            HelpButton = help,
        };
        return new DisplayObject("ReconnectionScene")
        {
            Components =
            {
                new GameBackgroundView(),
            },
            Children =
            {
                Surfaces.Board(Width, Height).Named("Reconnect").With(view).With(
                    Icons.Create(Icons.Offline, 64, Palette.Brass).At(0, 138),
                    Texts.Title(() => Trans.Reconnection.CONNECTION_LOST).At(0, 78),
                    message,
                    Buttons.Primary(() => Trans.Reconnection.RECONNECT, () => view.OnPressReconnect(), 340).At(0, -128),
                    logout,
                    help),
            },
        };
    }
}

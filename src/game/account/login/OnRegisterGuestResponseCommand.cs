/*
 * Takes the answer to the guest registration that Login.SubmitGuest sends. On success it stores
 * the guest and logs in by session token; otherwise the current scene decides what follows.
 */
using Zorvanta.Contract.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>Logs a guest in to their new account. If the server has refused one, they can still play.</summary>
public sealed class OnRegisterGuestResponseCommand(
    Login login, PlayerLoginDtoRepository repository, ISceneController sceneController, ILoaderPanelLauncher loader,
    INotificationPanelLauncher notifications)
    : MessageCommand<RegisterGuestResponse>
{
    protected override void Run(RegisterGuestResponse answer)
    {
        if (!answer.HasErrors())
        {
            var guest = repository.KeepGuest(new() { username = answer.Username, sessionToken = answer.SessionToken });
            // Submitting shows the loader again, and OnLoginCommand hides it.
            login.SubmitSessionTokenLogin(guest.username, guest.sessionToken);
        }
        else if (sceneController.IsCurrentScene(StartScenes.Login))
        {
            // No log-in follows here, so the loader that LoginView.LoginAsGuest has shown must be
            // hidden.
            loader.Hide();
            notifications.Toast(Trans.Login.error_register);
        }
        else
        {
            sceneController.Go(LobbyScenes.Home);
        }
    }
}

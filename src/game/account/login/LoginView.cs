using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>The scene after a log-out, in which the player chooses how to continue.</summary>
public sealed class LoginView : View
{
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public INotificationPanelLauncher Notifications { get; set; } = null!;
    [Inject] public LiveRegisterLauncher LiveRegister { get; set; } = null!;
    [Inject] public Login Login { get; set; } = null!;
    [Inject] public ILoaderPanelLauncher Loader { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        PanelLoader.SetBaseDisplayObject(Object);
        PanelLoader.SetCallback(() => Notifications.ConfirmLoss(Trans.HomeButtons.quitApp, Stage.Services.Machine.Quit));
    }

    public void LogIn() => LiveRegister.LaunchLogin();

    public void Register() => LiveRegister.LaunchLiveRegister();

    /// <summary>Logs in to the guest account stored on this computer, or to a new one.</summary>
    public void LoginAsGuest()
    {
        Loader.Show();
        Login.SubmitGuest();
    }
}

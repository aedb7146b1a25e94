using Zorvanta.Contract.Account;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>The form to log in by a name or an e-mail address, and the password.</summary>
public sealed class LoginWithEmailView : View
{
    InputForm form = null!;
    InputField name = null!, password = null!;
    DisplayObject forgotten = null!;

    [Inject] public Login Login { get; set; } = null!;
    [Inject] public ISFSConfig SfsConfig { get; set; } = null!;
    [Inject] public INotificationPanelLauncher Notifications { get; set; } = null!;
    [Inject] public AccountAnswers Answers { get; set; } = null!;
    [Inject] public AccountDrafts Drafts { get; set; } = null!;

    /// <summary>The scene to open after the log-in. Empty for the lobby.</summary>
    public string NextScene { get; set; } = "";

    /// <summary>What the player wanted to do when they were asked to log in.</summary>
    public Action? Wish { get; set; }

    public string Name
    {
        set => name.Fill(value);
    }

    /// <summary>The web page to reset a password. Null if the server has none.</summary>
    Uri? PasswordResetPage => SfsConfig.FindHelpPage("/resetting/request");

    public static DisplayObject Create(out LoginWithEmailView view)
    {
        var made = view = new LoginWithEmailView();
        made.forgotten = Buttons.Create(
            ButtonLook.Quiet, () => Trans.Login.ForgottenPassword, made.GoToRecoverPassword, 320, Measures.SmallButtonHeight);
        return InputForm.Create(out made.form, () => Trans.Login.Login_, made.LogIn, AccountFields.Width,
            AccountFields.NameOrEmail(out made.name),
            AccountFields.Password(out made.password, () => Trans.Login.Password),
            made.forgotten).With(made);
    }

    [PostConstruct]
    public void Init()
    {
        Listen(Answers.LoginRefused, ShowError);
        Drafts.Keep(name, "login");
    }

    void ShowError(LoginResult answer)
    {
        if (!form.IsBusy) return;
        if (answer.WaitSeconds > 0) AccountFields.Wait(form, answer.WaitSeconds);
        else if (answer.Errors.Contains(LoginCode.LOGIN_ERROR_USER_DISABLED))
            form.Refuse(Trans.Login.error_login_user_disabled, name);
        else if (answer.Errors.Contains(LoginCode.LOGIN_ERROR_UNEXPECTED)) form.Refuse(Trans.Login.error_unexpected);
        else form.Refuse(Trans.Login.error_login_bad_credentials, password);
    }

    void LogIn() => Login.Submit(name.Text, password.Text, NextScene, Wish);

    void GoToRecoverPassword()
    {
        string whomToAsk = SfsConfig.ServerName().Length > 0 ? Trans.Login.forgotten_ask_server : Trans.Login.forgotten_at_home;
        if (PasswordResetPage is { } page) Stage.Services.Machine.OpenPage(page);
        else Notifications.Prompt(whomToAsk);
    }
}

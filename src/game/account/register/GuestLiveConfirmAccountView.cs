/*
 * Adds an e-mail address and a password to the account of a player who is logged in. Build creates
 * the panel and Init adapts it to the server and to Facebook. ConfirmEmail sends the fields, and
 * the answer comes back through Answers.Registered to ShowAnswer, which shows the errors or closes
 * the panel. Linking the account to Facebook is the other way out: the panel then closes as soon
 * as the saved player has a token.
 */
using Zorvanta.Contract.Account;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>Asks for an e-mail address and a password, with which the player can log in on every computer.</summary>
public sealed class GuestLiveConfirmAccountView : View
{
    public const string RESOURCES_NAME = "Login/Complete Guest Register Panel";

    const float Width = 580, Height = 560;

    InputForm form = null!;
    InputField email = null!, password = null!;
    DisplayObject window = null!, link = null!, promise = null!;

    [Inject] public ISmartfoxServerMediator Server { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public ILoaderPanelLauncher Loader { get; set; } = null!;
    [Inject] public INotificationPanelLauncher Notifications { get; set; } = null!;
    [Inject] public AccountAnswers Answers { get; set; } = null!;
    [Inject] public AccountDrafts Drafts { get; set; } = null!;
    [Inject] public IFacebookGateaway Facebook { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public ISFSConfig SfsConfig { get; set; } = null!;

    public static DisplayObject Build()
    {
        var view = new GuestLiveConfirmAccountView();
        // The click handler looks up view.Facebook only when it runs. The property is still null
        // during Build, so passing its method directly would fail here.
        view.link = Buttons.Create(
            ButtonLook.Quiet, () => Trans.Login.live_confirm_account_facebook_button,
            () => view.Facebook.BindFacebookAccount(), 320, Measures.SmallButtonHeight, Icons.Friends);
        var panel = Surfaces.PopUp(() => Trans.Login.live_confirm_account_title, Width, Height, out view.window, isForm: true);
        view.window.With(
            view.promise = Texts.Create(
                () => Trans.Login.live_confirm_account, Typography.Body, Palette.Mist, AccountFields.Width).At(0, 148),
            InputForm.Create(out view.form, () => Trans.Login.live_confirm_account_button, view.ConfirmEmail, AccountFields.Width,
                AccountFields.Email(out view.email),
                AccountFields.NewPassword(out view.password, () => Trans.Login.Password),
                view.link).At(0, -86));
        return panel.With(view);
    }

    [PostConstruct]
    public void Init()
    {
        Listen(Answers.Registered, ShowAnswer);
        // The registration form keeps its address under the same key. The password is not handed
        // to the drafts.
        Drafts.Keep(email, "email");
        // The server inside the program can't be reached from other computers.
        if (SfsConfig.ServerName().Length == 0)
            promise.Get<LocalizedText>()!.Text = () => Trans.Login.live_confirm_account_here;
        // An account linked to Facebook needs no password.
        Listen(Session.PlayerSaved, () =>
        {
            // The player is saved for other reasons too. A missing player, a null token or an
            // empty one doesn't match, and the panel stays open.
            if (Session.Player?.FacebookBusinessToken is { Length: > 0 }) PanelLoader.Close(Object);
        });
        link.IsActive = Facebook.IsAvailable;
        if (!link.IsActive) return;
        // The window grows by one button and the text moves up by half of that. Height is added
        // equally above and below the centre, so the text keeps its distance from the title bar.
        Surfaces.SetHeight(window, Height + Measures.SmallButtonHeight);
        promise.Y += Measures.SmallButtonHeight / 2;
    }

    void ShowAnswer(RegistrationAnswer answer)
    {
        // Several commands send Answers.Registered, also for registrations and changes of the
        // name. Only a form that is waiting for an answer may react.
        if (!form.IsBusy) return;
        Loader.Hide();
        if (answer.HasErrors())
        {
            // The null takes the place of the name field, which this form doesn't have.
            AccountFields.Show(answer, form, null, email, password);
            return;
        }
        form.Finish();
        PanelLoader.Close(Object);
        Notifications.Toast(Trans.Login.account_is_safe);
    }

    void ConfirmEmail()
    {
        // ShowAnswer hides the loader again, after errors as well as after success.
        Loader.Show();
        Server.SubmitConfirmAccountByEmail(new() { Email = email.Text, Password = password.Text });
    }
}

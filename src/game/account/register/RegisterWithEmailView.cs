/*
 * Registers a player in one of three ways, depending on the session and on which fields are
 * filled. Register changes only the name of a registered guest, binds an e-mail address and a
 * password to the guest's account, or creates a new account. The answers to all three arrive
 * through Answers.Registered in ShowAnswer, which evaluates HasAccount and WantsNameOnly again to
 * find the way that was taken. NextScene and Wish are set from outside and handed to Login after
 * success.
 */
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>
/// The form to register with a name, an e-mail address and a password. Guests keep their account and everything they have won,
/// and can also choose only a name.
/// </summary>
public sealed class RegisterWithEmailView : View
{
    const float FaceSize = 56;

    InputForm form = null!;
    InputField name = null!, email = null!, password = null!;
    DisplayObject avatar = null!;
    SexChoice sex = null!;

    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public ISmartfoxServerMediator Server { get; set; } = null!;
    [Inject] public Login Login { get; set; } = null!;
    [Inject] public GeoLocator GeoLocator { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public ILoaderPanelLauncher Loader { get; set; } = null!;
    [Inject] public INotificationPanelLauncher Notifications { get; set; } = null!;
    [Inject] public AccountAnswers Answers { get; set; } = null!;
    [Inject] public AccountDrafts Drafts { get; set; } = null!;

    /// <summary>The scene to open afterwards. If empty, the player stays in the current one.</summary>
    public string NextScene { get; set; } = "";

    /// <summary>What the player wanted to do when they were asked to register.</summary>
    public Action? Wish { get; set; }

    /// <summary>
    /// False without a player too, since null is not equal to true. Where it is true,
    /// Session.Player can therefore be used without a check.
    /// </summary>
    bool HasAccount => Session.Player?.IamRegisteredGuest() == true;

    /// <summary>
    /// Computed from the current texts: a registered guest who has entered only a name gets true,
    /// but a single character in either of the other fields makes it false. The e-mail and password
    /// fields receive it as a function, so they follow what is typed.
    /// </summary>
    bool WantsNameOnly => HasAccount && email.Text.Length == 0 && password.Text.Length == 0;

    public static DisplayObject Create(out RegisterWithEmailView view)
    {
        var made = view = new RegisterWithEmailView();
        // The row of two faces is twice FaceSize plus one gap wide. Half of that, FaceSize + Gap /
        // 2, is subtracted from half the form's width, so the row ends at the form's right edge.
        made.avatar = new DisplayObject("Avatar")
        {
            Components = { new Engine.Widgets.Frame(AccountFields.Width, FaceSize + 8) { Color = default } },
            Children =
            {
                Texts.Line(() => Trans.Login.SELECT_SEX, Typography.Small, Palette.Mist, 260, TextAlign.Left).At(
                    4 - AccountFields.Width / 2, 0),
                SexChoice.Create(out made.sex, FaceSize).At(AccountFields.Width / 2 - FaceSize - Measures.Gap / 2, 0),
            },
        };
        return InputForm.Create(out made.form, () => Trans.Login.REGISTER, made.Register, AccountFields.Width,
            AccountFields.Name(out made.name),
            AccountFields.Email(out made.email, () => made.WantsNameOnly),
            AccountFields.NewPassword(out made.password, () => Trans.Login.Password, () => made.WantsNameOnly),
            made.avatar).With(made);
    }

    [PostConstruct]
    public void Init()
    {
        Listen(Answers.Registered, ShowAnswer);
        Drafts.Keep(name, "name");
        Drafts.Keep(email, "email");
        // A registered guest may leave both fields empty, and the labels say so.
        if (HasAccount) (email.Label, password.Label) = (() => Trans.Login.EmailIfYouLike, () => Trans.Login.PasswordWithEmail);
        // The choice can't be changed later.
        avatar.IsActive = Session.Player?.Sex is null or SexDto.UNDEFINED;
        // Also needed when the choice is hidden, because Register sends sex.Chosen and sex.Face
        // with a full registration in any case.
        sex.Begin(Stage.Services.Random, Session.Player?.Avatar);
    }

    void Register()
    {
        Loader.Show();
        // This has to be tested before HasAccount, which is also true for a guest who wants only a
        // name.
        if (WantsNameOnly)
        {
            Server.RequestChangeUsername(new() { NewUsername = name.Text });
        }
        else if (HasAccount)
        {
            Server.SubmitBindEmailAccountToGuest(new()
            {
                UserId = Session.Player!.UserId,
                Username = name.Text,
                Email = email.Text,
                Password = password.Text,
                Gender = sex.Chosen,
                Face = sex.Face,
            });
        }
        else
        {
            // Without a web service the callback runs at once, otherwise after the service's
            // answer or a wait of 2000 milliseconds. The fields are read only then. The country
            // can be an empty string.
            GeoLocator.GetCountry(country => Server.SubmitRegister(new()
            {
                Username = name.Text,
                Email = email.Text,
                Password = password.Text,
                Sex = sex.Chosen,
                Face = sex.Face,
                CountryCode = country,
                Language = Trans.Localizer.Language,
            }));
        }
    }

    /// <summary>Shows the server's answer, unless it is for another form.</summary>
    void ShowAnswer(RegistrationAnswer answer)
    {
        if (!form.IsBusy) return;
        Loader.Hide();
        // After a change of the name the answer is a newly created RegisterResponse, so the
        // branches below go by the form and the session and not by the type of the answer.
        if (answer.HasErrors())
        {
            AccountFields.Show(answer, form, name, email, password);
        }
        else if (HasAccount)
        {
            // The request for a new name carries no sex, unlike the other two, so it is sent
            // separately, and only if the choice was offered.
            if (WantsNameOnly && avatar.IsActive) Server.SendRequestDefineAvatarSex(new() { Sex = sex.Chosen, Face = sex.Face });
            // The commands for guests call Login.Renew after sending this answer, so the scene and
            // the wish are handed over before that login.
            Login.GoOnAfterLogin(NextScene, Wish);
            form.Finish();
            PanelLoader.Close(Object);
            Notifications.Toast($"{Trans.Settings.LoggedInAs} {name.Text}");
        }
        else
        {
            // A new account isn't logged in yet, so the login starts here with the name and
            // password just entered.
            Login.Submit(name.Text, password.Text, NextScene, Wish);
        }
    }
}

/*
 * Builds a pop-up with one name field and registers an account for the Facebook profile in
 * Profile, which has to be set before the player submits. Register adds the name, country and
 * language to that object and sends it. The reply comes back separately through Answers.Registered
 * to ShowAnswer, which either shows the errors on the form or logs in with the token from the
 * reply.
 */
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>Asks for the name of a new account that belongs to a Facebook profile.</summary>
public sealed class RegisterWithFacebookView : View
{
    public const string RESOURCES_NAME = "Login/Register Facebook Panel";

    const float Width = 580, Height = 346;

    InputForm form = null!;
    InputField name = null!;

    [Inject] public ISmartfoxServerMediator Server { get; set; } = null!;
    [Inject] public Login Login { get; set; } = null!;
    [Inject] public GeoLocator GeoLocator { get; set; } = null!;
    [Inject] public IEncripter Encripter { get; set; } = null!;
    [Inject] public ILoaderPanelLauncher Loader { get; set; } = null!;
    [Inject] public AccountAnswers Answers { get; set; } = null!;
    [Inject] public AccountDrafts Drafts { get; set; } = null!;

    /// <summary>The profile as received from the server.</summary>
    public FacebookRegisterInfo Profile { get; set; } = new();

    public static DisplayObject Build()
    {
        var view = new RegisterWithFacebookView();
        var panel = Surfaces.PopUp(() => Trans.Login.RegisterOnToPlay, Width, Height, out var window, isForm: true);
        window.Add(InputForm.Create(out view.form, () => Trans.Login.REGISTER, view.Register, AccountFields.Width,
            AccountFields.Name(out view.name)).At(0, (Surfaces.Rail - Measures.TitleBar) / 2));
        return panel.With(view);
    }

    [PostConstruct]
    public void Init()
    {
        Listen(Answers.Registered, ShowAnswer);
        // Needs the field that Build has already created.
        Drafts.Keep(name, "name");
    }

    void Register()
    {
        Loader.Show();
        // The country arrives in a callback, so the name is read only then, not at the click.
        GeoLocator.GetCountry(country =>
        {
            (Profile.Username, Profile.Sex) = (name.Text, SexDto.UNDEFINED);
            (Profile.CountryCode, Profile.Language) = (country, Trans.Localizer.Language);
            Server.SubmitFacebookRegister(Profile);
        });
    }

    void ShowAnswer(RegistrationAnswer answer)
    {
        // Ignores an answer that arrives while this form isn't waiting for one.
        if (!form.IsBusy) return;
        Loader.Hide();
        // The form has a single field, so name is passed for all three. The cast relies on an
        // answer without errors being a RegisterResponse.
        if (answer.HasErrors()) AccountFields.Show(answer, form, name, name, name);
        else Login.SubmitSessionTokenLogin(name.Text, Encripter.Decode(((RegisterResponse)answer).Data));
    }
}

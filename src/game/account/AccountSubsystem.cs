using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Account;

/// <summary>Who plays at this device, how he logs in, and what he can decide about his account.</summary>
public sealed class AccountSubsystem : Subsystem
{
    public override void LoadLayouts(Stage stage)
    {
        stage.Templates[GuestLiveRegisterView.RESOURCES_NAME] = GuestLiveRegisterView.Build;
        stage.Templates[GuestLiveConfirmAccountView.RESOURCES_NAME] = GuestLiveConfirmAccountView.Build;
        stage.Templates[DefineAvatarGenderView.RESOURCES_NAME] = DefineAvatarGenderView.Build;
        stage.Templates[SettingsView.RESOURCES_NAME] = SettingsView.Build;
        stage.Templates[SelectCountryView.RESOURCES_NAME] = SelectCountryView.Build;
        stage.Templates[ChangePasswordView.RESOURCES_NAME] = ChangePasswordView.Build;
        FlagExhibit.LoadLayouts(stage);
    }

    public override void LoadServices(Context context)
    {
        context.Injector.Share<Login>();
        context.Injector.Share<Settings>();
        context.Injector.Share<PlayerLoginDtoRepository>();
        context.Injector.Share<LiveRegisterLauncher>();
        context.Injector.Share<AccountDrafts>();
        context.Injector.Share<IFacebookGateaway, NoFacebook>();
        context.Injector.Share<PlayerStatusManager>();
        var session = (Session)context.Injector.Create(typeof(Session));
        context.Injector.Share(session);
        context.Injector.Share<ISession>(session);
    }

    public override void LoadMediators(Context context)
    {
        context.Mediators.Bind<LoginWithEmailView, LoginWithEmailMediator>();
        context.Mediators.Bind<RegisterWithEmailView, RegisterWithEmailMediator>();
        context.Mediators.Bind<GuestLiveConfirmAccountView, GuestLiveConfirmAccountMediator>();
        context.Mediators.Bind<DefineAvatarGenderView, DefineAvatarGenderMediator>();
        context.Mediators.Bind<SettingsAccountView, SettingsAccountMediator>();
        context.Mediators.Bind<ChangePasswordView, ChangePasswordMediator>();
    }

    public override void LoadCommands(Context context)
    {
        context.Commands.Bind(CoreEvents.ON_LOGIN).To<OnLoginCommand>();
        context.Messages.Bind<OnRegisterGuestResponseCommand>(ExtensionRequestTypes.REGISTER_GUEST_RESPONSE);
        context.Messages.Bind<SyncSessionPlayerResponseCommand>(ExtensionRequestTypes.SYNC_SESSION_PLAYER_RESPONSE);
        context.Messages.Bind<OnDefineNameResponseCommand>(ExtensionRequestTypes.DEFINE_USER_NAME);
        context.Messages.Bind<OnBindEmailAccountToGuestCommand>(ExtensionRequestTypes.BIND_EMAIL_ACCOUNT_TO_GUEST);
        context.Messages.Bind<OnBindEmailAndPasswordResponseCommand>(ExtensionRequestTypes.BIND_EMAIL_AND_PASSWORD_RESPONSE);
        context.Messages.Bind<ChangePasswordResponseCommand>(ExtensionRequestTypes.CHANGE_PASSWORD_RESPONSE);
        context.Messages.Bind(ExtensionRequestTypes.REGISTER_RESPONSE, (Dispatcher dispatcher, RegisterResponse answer) =>
            dispatcher.Dispatch(CoreEvents.REGISTER_RESULT, answer));
        context.Messages.Bind(ExtensionRequestTypes.DEFINE_USER_NAME_ERROR, (Dispatcher dispatcher, SfsObject _) =>
            dispatcher.Dispatch(CoreEvents.REGISTER_RESULT, RegisterResponse.NameTaken));
        // Whether he has an avatar that suits him now or had one before, his record tells.
        foreach (string code in (string[])[ExtensionRequestTypes.AVATAR_RESET, ExtensionRequestTypes.DEFINE_USER_GENDER_ERROR])
            context.Messages.Bind(code, (ISmartfoxServerMediator server, SfsObject _) => server.RequestSyncSessionPlayer());
        context.Dispatcher.AddListener(
            CoreEvents.ON_JOIN_ROOM, () => context.Injector.Get<PlayerStatusManager>().UpdateOnlineMatchStatus());
        context.Dispatcher.AddListener(CoreEvents.LOGOUT, () => context.Injector.Get<AccountDrafts>().Clear());
        context.Dispatcher.AddListener(
            CoreEvents.START_LIVE_REGISTER, () => context.Injector.Get<LiveRegisterLauncher>().LaunchLiveRegister());
        context.Bridge.Add(
            CoreEvents.ON_LOGIN_ERROR, CoreEvents.SESSION_PLAYER_CHANGED, CoreEvents.SESSION_PLAYER_SAVED,
            CoreEvents.SESSION_SETTINGS_UPDATED, CoreEvents.REGISTER_RESULT, CoreEvents.REGISTER_GUEST_RESULT,
            CoreEvents.BIND_EMAIL_ACCOUNT_TO_GUEST_RESULT, CoreEvents.BIND_EMAIL_AND_PASSWORD_RESULT,
            CoreEvents.CHANGE_PASSWORD, CoreEvents.CHANGE_PASSWORD_ERROR);
    }

    public override void Start(Injector services)
    {
        var gallery = services.Get<Gallery>();
        Add("Register", launcher => launcher.LaunchLiveRegister());
        Add("Register, to challenge", launcher => launcher.LaunchLiveRegister(LiveRegisterLauncher.CHALLENGE_REASON));
        Add("Log in", launcher => launcher.LaunchLogin());
        gallery.AddPanel("Save the account", GuestLiveConfirmAccountView.RESOURCES_NAME);
        Add("Define the avatar", launcher => launcher.LaunchDefineAvatarGender());
        gallery.AddPanel("Settings", SettingsView.RESOURCES_NAME);
        gallery.Add("Settings, country", all =>
        {
            all.Get<Flags>().Load();
            all.Get<IPanelLoader>().Go(new PopUpPanelLoaderModel(SelectCountryView.RESOURCES_NAME));
        });
        FlagExhibit.AddTo(gallery);
        gallery.AddPanel("Settings, password", ChangePasswordView.RESOURCES_NAME);

        void Add(string name, Action<LiveRegisterLauncher> launch) =>
            gallery.Add(name, all => launch(all.Get<LiveRegisterLauncher>()));
    }
}

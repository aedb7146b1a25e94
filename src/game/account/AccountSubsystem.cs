using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Account;

/// <summary>The player's account: registration, log-in and settings.</summary>
public sealed class AccountSubsystem : Subsystem
{
    public override void LoadLayouts(Stage stage)
    {
        stage.Scenes[StartScenes.CompleteRegister] = CompleteRegistrationView.Build;
        stage.Templates[GuestLiveRegisterView.RESOURCES_NAME] = GuestLiveRegisterView.Build;
        stage.Templates[GuestLiveConfirmAccountView.RESOURCES_NAME] = GuestLiveConfirmAccountView.Build;
        stage.Templates[SettingsView.RESOURCES_NAME] = SettingsView.Build;
        stage.Templates[SelectCountryView.RESOURCES_NAME] = SelectCountryView.Build;
        stage.Templates[ChangePasswordView.RESOURCES_NAME] = ChangePasswordView.Build;
        stage.Templates[FacebookPageView.RESOURCES_NAME] = FacebookPageView.Build;
        stage.Templates[RegisterWithFacebookView.RESOURCES_NAME] = RegisterWithFacebookView.Build;
        FlagExhibit.LoadLayouts(stage);
    }

    public override void LoadServices(Context context)
    {
        context.Injector.Share<Login>();
        context.Injector.Share<LoginParts>();
        context.Injector.Share<LoginTrouble>();
        context.Injector.Share<SessionStart>();
        context.Injector.Share<WayOn>();
        context.Injector.Share<Settings>();
        context.Injector.Share<PlayerLoginDtoRepository>();
        context.Injector.Share<LiveRegisterLauncher>();
        context.Injector.Share<GeoLocator>();
        context.Injector.Share<AccountDrafts>();
        context.Injector.Share<AccountAnswers>();
        context.Injector.Share<IFacebookClient, FacebookClient>();
        context.Injector.Share<IFacebookGateaway, FacebookEnvironmentGateaway>();
        context.Injector.Share<FacebookAccount>();
        context.Injector.Share<PlayerStatusManager>();
        context.Injector.Share<Session>();
        context.Injector.Share<ISession>(context.Injector.Get<Session>());
    }

    public override void LoadCommands(Context context)
    {
        var services = context.Injector;
        var (connector, session) = (services.Get<SmartfoxServerConnector>(), services.Get<ISession>());
        context.Listen(connector.Connected, context.Run<OnConnectionCommand>);
        context.Listen(connector.LoginAnswered, context.Run<OnLoginCommand>);
        context.Listen(connector.RoomJoined, services.Get<PlayerStatusManager>().UpdateOnlineMatchStatus);
        context.Listen(session.Ended, services.Get<AccountDrafts>().Clear);
        context.Listen(session.Ended, services.Get<NotificationPanelLauncher>().WithdrawAll);
        context.Listen(session.Ended, () => services.Get<INotificationManager>().PopNotifications());
        context.Messages.Bind<OnRegisterGuestResponseCommand>(ExtensionRequestTypes.REGISTER_GUEST_RESPONSE);
        context.Messages.Bind<OnDefineNameResponseCommand>(ExtensionRequestTypes.DEFINE_USER_NAME);
        context.Messages.Bind<OnBindEmailAccountToGuestCommand>(ExtensionRequestTypes.BIND_EMAIL_ACCOUNT_TO_GUEST);
        context.Messages.Bind<OnBindEmailAndPasswordResponseCommand>(ExtensionRequestTypes.BIND_EMAIL_AND_PASSWORD_RESPONSE);
        context.Messages.Bind<ChangePasswordResponseCommand>(ExtensionRequestTypes.CHANGE_PASSWORD_RESPONSE);
        context.Messages.Bind<FacebookAccount, FacebookBrowserLogin>(
            ExtensionRequestTypes.LOGIN_FACEBOOK_ALLOWED_RESPONSE, (facebook, answer) => facebook.Enter(answer));
        context.Messages.Bind<FacebookAccount, FacebookDeniedResponse>(
            ExtensionRequestTypes.LOGIN_FACEBOOK_DENIED_RESPONSE, (facebook, answer) => facebook.Deny(answer));
        context.Messages.Bind<FacebookAccount, FacebookRegisterInfo>(
            ExtensionRequestTypes.REGISTER_FACEBOOK_ALLOWED_RESPONSE, (facebook, answer) => facebook.Register(answer));
        context.Messages.Bind<FacebookAccount, FacebookDeniedResponse>(
            ExtensionRequestTypes.REGISTER_FACEBOOK_DENIED_RESPONSE, (facebook, answer) => facebook.DenyRegistration(answer));
        context.Messages.Bind<FacebookAccount, UserIdByFacebookAccessToken>(
            ExtensionRequestTypes.USER_BY_FACEBOOK_ACCOUNT, (facebook, answer) => facebook.Bind(answer));
        context.Messages.Bind<FacebookAccount, BindFacebookAccountResponse>(
            ExtensionRequestTypes.BIND_FACEBOOK_ACCOUNT, (facebook, answer) => facebook.Keep(answer));
        context.Messages.Bind<IFacebookGateaway, FacebookInvitedUsers>(
            ExtensionRequestTypes.INVITED_FACEBOOK_BY_GAME_REQUEST, (facebook, answer) => facebook.AddInvitedUsers(answer));
        context.Messages.Bind(ExtensionRequestTypes.REGISTER_RESPONSE, (AccountAnswers answers, RegisterResponse answer) =>
            answers.Registered.Send(answer));
        context.Messages.Bind(ExtensionRequestTypes.DEFINE_USER_NAME_ERROR, (AccountAnswers answers, SfsObject _) =>
            answers.Registered.Send(RegisterResponse.NameTaken));
        context.Messages.Bind(ExtensionRequestTypes.SELECT_SEX_RESPONSE, (AccountAnswers answers, SfsObject _) =>
            answers.SexSelected.Send());
        // In both cases the player's current data tells which avatar they have.
        foreach (string code in (string[])[ExtensionRequestTypes.AVATAR_RESET, ExtensionRequestTypes.DEFINE_USER_GENDER_ERROR])
            context.Messages.Bind(code, (ISmartfoxServerMediator server, SfsObject _) => server.RequestSyncSessionPlayer());
    }

    public override void Start(Injector services)
    {
        var assets = services.Get<IAssetsBundleManager>();
        services.Get<ISession>().LoggedIn.Add(result => assets.Enter(result.AssetsVersion, result.AssetsBundles));
        assets.Failed.Add(() =>
            services.Get<INotificationPanelLauncher>().Toast(Trans.Notifications.house_pictures_missing));
        var (settings, sounds) = (services.Get<Settings>(), services.Get<IFXManager>());
        settings.Changed.Add(() => sounds.Switch(settings.HasFx, settings.HasMusic));
        // Created now, because it has to be notified of the first log-in.
        services.Get<IFacebookGateaway>();
        var gallery = services.Get<Gallery>();
        Add("Register", launcher => launcher.LaunchLiveRegister());
        Add("Register, to challenge", launcher => launcher.LaunchLiveRegister(LiveRegisterLauncher.CHALLENGE_REASON));
        Add("Log in", launcher => launcher.LaunchLogin());
        AddWithFacebook("Register, Facebook offered", all => all.Get<LiveRegisterLauncher>().LaunchLiveRegister());
        AddWithFacebook("Save the account, Facebook offered", all =>
            all.Get<IPanelLoader>().Go(new PopUpPanelLoaderModel(GuestLiveConfirmAccountView.RESOURCES_NAME)));
        AddWithFacebook("Settings, Facebook offered", all =>
            all.Get<IPanelLoader>().Go(new DefaultPanelLoaderModel(SettingsView.RESOURCES_NAME)));
        AddWithFacebook("Facebook, new account", all =>
            all.Get<IPanelLoader>().Go(new PopUpPanelLoaderModel(RegisterWithFacebookView.RESOURCES_NAME)));
        AddWithFacebook("Facebook, known account", all => all.Get<FacebookAccount>().Bind(new() { UserId = "1" }));
        AddWithFacebook("Facebook, code", all => ShowFacebookPage(all).ShowCode("ABCD1234", "billiards.example.com"));
        AddWithFacebook("Facebook, dialog", all => ShowFacebookPage(all));
        gallery.AddScene("Complete the registration", StartScenes.CompleteRegister);
        gallery.AddPanel("Save the account", GuestLiveConfirmAccountView.RESOURCES_NAME);
        gallery.AddPanel("Settings", SettingsView.RESOURCES_NAME);
        gallery.Add("Settings, country", all =>
        {
            all.Get<Flags>().Load();
            all.Get<IPanelLoader>().Go(new PopUpPanelLoaderModel(SelectCountryView.RESOURCES_NAME));
        });
        FlagExhibit.AddTo(gallery);
        gallery.AddPanel("Settings, password", ChangePasswordView.RESOURCES_NAME);

        void AddWithFacebook(string name, Action<Injector> show) => gallery.Add(name, all =>
        {
            all.Get<IFacebookClient>().Init(new());
            all.Get<ISession>().SavePlayer(new(new() { username = "Anna" }, "", new() { SessionToken = "anna" }));
            show(all);
        });

        static FacebookPageView ShowFacebookPage(Injector all) =>
            all.Get<IPanelLoader>().Go<FacebookPageView>(new PopUpPanelLoaderModel(FacebookPageView.RESOURCES_NAME));

        void Add(string name, Action<LiveRegisterLauncher> launch) =>
            gallery.Add(name, all => launch(all.Get<LiveRegisterLauncher>()));
    }
}

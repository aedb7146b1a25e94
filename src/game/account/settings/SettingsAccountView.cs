using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>The part of the settings about the player's account.</summary>
public sealed class SettingsAccountView : View
{
    const float Width = 380, Inner = Width - 2 * Measures.Margin, FaceSize = 84, FlagSize = 36;

    readonly DisplayObject face, name, accountType, coins, country, countryName, version;
    readonly DisplayObject password, saveAccount, facebook, logIn, logOut;
    readonly LocalizedText amount = new(() => "-");
    readonly Sprite flag = new(Flags.ATLAS, "") { Width = FlagSize, Height = FlagSize * Flags.Shape };

    SettingsAccountView()
    {
        const float room = Inner - FaceSize - Measures.Gap;
        face = Portraits.Face(FaceSize);
        name = Texts.Line(() => "-", Typography.Heading, Palette.Ivory, room, TextAlign.Left);
        accountType = Texts.Line(() => "-", Typography.Small, Palette.Mist, room, TextAlign.Left);
        version = Texts.Line(() => "-", Typography.Caption, Palette.Faint, Inner);
        coins = Marks.Coins("", Inner, out var label);
        label.Object.Add(amount);
        country = Row(
            () => Trans.Settings.SelectCountry, new DisplayObject("Flag") { Components = { flag } },
            ShowCountries, out countryName);
        password = Row(() => Trans.Settings.Password, Icons.Create(Icons.Lock, 26, Palette.Mist), ShowChangePassword, out _);
        saveAccount = Small(ButtonLook.Primary, () => Trans.Login.live_confirm_account_button, ConfirmAccount);
        facebook = Small(
            ButtonLook.Quiet, () => Trans.Login.live_confirm_account_facebook_button, () => Facebook.BindFacebookAccount());
        logIn = Small(ButtonLook.Quiet, () => Trans.Settings.LOG_IN, LogIn);
        logOut = Small(ButtonLook.Quiet, () => Trans.Settings.LOG_OUT, LogOut);
    }

    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public IFacebookGateaway Facebook { get; set; } = null!;
    [Inject] public Session Account { get; set; } = null!;
    [Inject] public Settings Settings { get; set; } = null!;
    [Inject] public Flags Flags { get; set; } = null!;
    [Inject] public ApplicationConfiguration AppConfig { get; set; } = null!;
    [Inject] public LiveRegisterLauncher LiveRegister { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public INotificationPanelLauncher Notifications { get; set; } = null!;

    public static DisplayObject Create(float height)
    {
        var view = new SettingsAccountView();
        float top = height / 2, left = -Inner / 2;
        return Surfaces.Card(Width, height).With(view).With(
            view.face.At(left + FaceSize / 2, top - 66),
            view.name.At(left + FaceSize + Measures.Gap, top - 52),
            view.accountType.At(left + FaceSize + Measures.Gap, top - 82),
            new DisplayObject("Rows")
            {
                Y = top - 126,
                Components = { new Stack { Gap = 12, Pivot = Pivots.Top } },
                Children = { view.coins },
            }.With(Texts.SetAlike(view.country, view.password, view.saveAccount, view.facebook, view.logIn, view.logOut)),
            view.version.At(0, 22 - top));
    }

    [PostConstruct]
    public void Init()
    {
        Listen(Session.PlayerChanged, Render);
        Render();
    }

    void Render()
    {
        SetText(version, () => $"{Trans.Settings.Version} "
            + $"{ApplicationConfiguration.EngineVersion} - {AppConfig.AppVersion} - {AppConfig.SlotsVersion}");
        saveAccount.SetCaption(LiveRegister.ConfirmAccountText);
        password.IsActive = Session.Player?.HasPassword == true;
        logOut.IsActive = Session.Player?.CanComeBack == true;
        logIn.IsActive = !logOut.IsActive;
        saveAccount.IsActive = Session.Player?.HasFullAccount != true;
        // There isn't enough space for all buttons, and the one to save the account leads to Facebook, too.
        facebook.IsActive = Facebook.IsAvailable && Session.Player is { FacebookBusinessToken: "" } owner && !owner.IamGuest()
            && !(password.IsActive && saveAccount.IsActive);
        if (Session.Player is not { } player) return;
        face.Get<AvatarDisplayView>()!.BindAvatar(player.Avatar);
        SetText(name, () => player.ShownName());
        SetText(accountType, () => $"{Trans.Settings.AccountType} "
            + (player.IsPremium() ? "Premium" : player.IsVip() ? "VIP" : Trans.Settings.free));
        amount.Text = () => MyUtils.NumberToPoints(player.Coins);
        flag.Name = Flags.SpriteOf(player.CountryCode);
        SetText(countryName, () =>
            player.CountryCode.Length > 0 ? Countries.NameOf(player.CountryCode) : Trans.Settings.SelectCountry);
    }

    void ShowCountries()
    {
        if (Session.Player?.IamAnyKindGuest() != false) LiveRegister.LaunchLiveRegister();
        else if (Settings.IsCountryChangeAvailable) PanelLoader.Go(new PopUpPanelLoaderModel(SelectCountryView.RESOURCES_NAME));
        else Notifications.Toast(Trans.Settings.CountryChangeUnavailable);
    }

    void ShowChangePassword() => PanelLoader.Go(new PopUpPanelLoaderModel(ChangePasswordView.RESOURCES_NAME));

    void ConfirmAccount() => LiveRegister.LaunchConfirmAccount();

    void LogIn() => LiveRegister.LaunchLogin();

    void LogOut() => Account.Logout();

    static void SetText(DisplayObject line, Func<string> text) => line.Get<LocalizedText>()!.Text = text;

    static DisplayObject Small(ButtonLook look, Func<string> text, Action clicked) =>
        Buttons.Create(look, text, clicked, Inner, Measures.SmallButtonHeight + 4);

    /// <summary>A row with a part of the account that can be changed.</summary>
    static DisplayObject Row(Func<string> text, DisplayObject picture, Action clicked, out DisplayObject line)
    {
        const float side = 30;
        line = Texts.Line(text, Typography.Body, Palette.Ivory, Inner - 4 * side, TextAlign.Left);
        return Buttons.Create(ButtonLook.Quiet, clicked, Inner, Measures.SmallButtonHeight + 4,
            picture.At(side - Inner / 2, 0),
            line.At(2 * side - Inner / 2, 0),
            Icons.Create(Icons.Edit, 20, Palette.Mist).At(Inner / 2 - side + 6, 0));
    }
}

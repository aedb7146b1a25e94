using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>The panel with the forms to register and to log in.</summary>
public sealed class GuestLiveRegisterView : Component, ILateUpdated
{
    public const string RESOURCES_NAME = "Login/Guest Life Regiter";

    /// <summary>The heights of the texts above the forms and of the edge below them.</summary>
    const float Width = 580, Head = Measures.TitleBar + 122, Foot = Surfaces.Rail + 20, TabsStep = 46;

    /// <summary>
    /// The longer form just fits on the screen. With the Facebook button, its rows have to move closer together.
    /// </summary>
    const float FacebookHeight = Measures.SmallButtonHeight, Closer = -12;

    string reason = LiveRegisterLauncher.GENERIC_REASON;
    DisplayObject window = null!, registerForm = null!, loginForm = null!, purpose = null!, tabs = null!, facebook = null!;
    LocalizedText title = null!;
    RegisterWithEmailView register = null!;
    LoginWithEmailView login = null!;

    /// <summary>Why the panel was opened, one of the reasons of <see cref="LiveRegisterLauncher"/>.</summary>
    public string Reason
    {
        get => reason;
        set
        {
            reason = value;
            WriteTexts();
            register.NextScene = login.NextScene = facebook.Get<FacebookButtonView>()!.NextScene =
                value is LiveRegisterLauncher.PLAY_REASON or LiveRegisterLauncher.FORCE_REGISTERED_GUEST_REASON
                    ? LobbyScenes.CustomVenue : "";
        }
    }

    /// <summary>What the player wanted to do when they were asked for an account.</summary>
    public Action? Wish
    {
        set => register.Wish = login.Wish = facebook.Get<FacebookButtonView>()!.Wish = value;
    }

    /// <summary>Whether to offer the registration. A player who already has a named account doesn't need another one.</summary>
    public bool CanRegister
    {
        set => tabs.IsActive = value;
    }

    bool IsLogin => loginForm?.IsActive == true;

    /// <summary>Shows the form to log in.</summary>
    public void ShowLogin(string name)
    {
        tabs.Get<Tabs>()!.Selected = 1;
        if (name.Length > 0) login.Name = name;
        Show(isLogin: true);
    }

    public static DisplayObject Build()
    {
        var view = new GuestLiveRegisterView();
        var panel = Surfaces.PopUp(view.TitleText, Width, Head + Foot, out view.window, out view.title, isForm: true);
        view.purpose = Texts.Line(view.PurposeText, Typography.Body, Palette.BrassLight, AccountFields.Width);
        view.tabs = Tabs.Create(AccountFields.Width, index => view.Show(isLogin: index == 1),
            () => Trans.Login.REGISTER, () => Trans.Login.Login_);
        view.registerForm = RegisterWithEmailView.Create(out view.register);
        view.loginForm = LoginWithEmailView.Create(out view.login);
        view.loginForm.IsActive = false;
        view.facebook = FacebookButtonView.Create(ButtonLook.Quiet, AccountFields.Width, FacebookHeight);
        view.registerForm.Widget!.Pivot = view.loginForm.Widget!.Pivot = Pivots.Top;
        view.window.With(view.purpose, view.tabs, view.registerForm, view.loginForm, view.facebook);
        return panel.With(view);
    }

    // The window adapts to the height of the form, which changes when parts of it are hidden.
    void ILateUpdated.OnLateFrame()
    {
        var form = IsLogin ? loginForm : registerForm;
        form.Get<Stack>()!.Gap = facebook.IsActive ? Closer : 0;
        form.Get<Stack>()!.LayOut();
        float foot = facebook.IsActive ? Foot + Measures.Near + FacebookHeight : Foot;
        float head = tabs.IsActive ? Head : Head - TabsStep, height = head + form.Widget!.Height + foot;
        if (window.Widget!.Height == height) return;
        Surfaces.SetHeight(window, height);
        float top = height / 2 - Measures.TitleBar;
        (purpose.Y, tabs.Y, form.Y) = (top - 30, top - 76, height / 2 - head);
        facebook.Y = Foot + (FacebookHeight - height) / 2;
    }

    void Show(bool isLogin)
    {
        (registerForm.IsActive, loginForm.IsActive) = (!isLogin, isLogin);
        WriteTexts();
        (isLogin ? loginForm : registerForm).Get<InputForm>()!.Begin();
    }

    void WriteTexts()
    {
        title.Text = TitleText;
        purpose.Get<LocalizedText>()!.Text = PurposeText;
    }

    string TitleText() =>
        IsLogin ? Trans.Login.LoginTitle
        : reason == LiveRegisterLauncher.FORCE_REGISTERED_GUEST_REASON ? Trans.Login.RegisterOnToPlay
        : Trans.Login.RegisterOnZorvanta;

    string PurposeText() => IsLogin ? Trans.Login.login_to_start_action_text : reason switch
    {
        LiveRegisterLauncher.PLAY_REASON => Trans.Login.live_register_to_play_text,
        LiveRegisterLauncher.SUGGEST_REGISTERED_GUEST_REASON => Trans.Login.live_register_to_keep_text,
        LiveRegisterLauncher.CHALLENGE_REASON => Trans.Login.live_register_to_challenge_text,
        LiveRegisterLauncher.CHAT_REASON => Trans.Login.live_register_to_chat_text,
        LiveRegisterLauncher.COIN_REASON => Trans.Login.live_register_to_buy_coins_text,
        LiveRegisterLauncher.VIP_REASON => Trans.Login.live_register_to_buy_vip_text,
        _ => Trans.Login.live_register_to_action_text,
    };
}

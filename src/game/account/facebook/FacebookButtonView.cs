using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>The button to log in with Facebook. It is hidden if the server doesn't offer that.</summary>
public sealed class FacebookButtonView : View
{
    [Inject] public IFacebookGateaway Facebook { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public Login Login { get; set; } = null!;

    /// <inheritdoc cref="LoginWithEmailView.NextScene"/>
    public string NextScene { get; set; } = "";

    /// <inheritdoc cref="LoginWithEmailView.Wish"/>
    public Action? Wish { get; set; }

    public static DisplayObject Create(ButtonLook look, float width, float height)
    {
        var view = new FacebookButtonView();
        return Buttons.Create(look, () => Trans.Login.LoginWithFacebook, view.Press, width, height, Icons.Friends).With(view);
    }

    [PostConstruct]
    public void Init()
    {
        Listen(Session.PlayerChanged, Render);
        Render();
    }

    void Render() => Object.IsActive = Facebook.IsAvailable && Session.Player?.FacebookBusinessToken is null or "";

    void Press()
    {
        // Linking the guest's account keeps everything they have won.
        if (Session.Player?.IamRegisteredGuest() == true)
        {
            Facebook.BindFacebookAccount();
            return;
        }
        Login.GoOnAfterLogin(NextScene, Wish);
        Facebook.Login();
    }
}

using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>
/// A button that lets the player in by their Facebook profile, or links it with the account that they have already. It is
/// there only where the server offers Facebook, and as long as it isn't linked.
/// </summary>
public sealed class FacebookButtonView(bool isForLink) : View
{
    [Inject] public IFacebookGateaway Facebook { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public Login Login { get; set; } = null!;

    /// <inheritdoc cref="LoginWithEmailView.NextScene"/>
    public string NextScene { get; set; } = "";

    /// <inheritdoc cref="LoginWithEmailView.Wish"/>
    public Action? Wish { get; set; }

    /// <param name="isForLink">For a player who has an account and stays in it.</param>
    public static DisplayObject Create(ButtonLook look, float width, float height, bool isForLink = false)
    {
        var view = new FacebookButtonView(isForLink);
        return Buttons.Create(
            look, () => isForLink ? Trans.Login.live_confirm_account_facebook_button : Trans.Login.LoginWithFacebook, view.Press,
            width, height, Icons.Friends).With(view);
    }

    [PostConstruct]
    public void Init()
    {
        Listen(Session.PlayerChanged, Render);
        Render();
    }

    void Render() => Object.IsActive = Facebook.IsAvailable && Session.Player is var player
        && player?.FacebookBusinessToken is null or "" && (!isForLink || player?.IamGuest() == false);

    void Press()
    {
        // A guest keeps what they have won.
        if (isForLink || Session.Player?.IamRegisteredGuest() == true)
        {
            Facebook.BindFacebookAccount();
            return;
        }
        Login.GoOnAfterLogin(NextScene, Wish);
        Facebook.Login();
    }
}

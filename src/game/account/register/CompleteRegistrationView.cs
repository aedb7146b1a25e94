/*
 * Lets the player pick a face and sends the choice to the server. Build creates the objects and
 * the SexChoice, and Init then connects the answers and fills the faces. Register sends the
 * choice; when Answers.SexSelected arrives, the player is requested anew and GoHome opens the
 * lobby two seconds later.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>The scene "CompleteRegister", in which the player chooses between male and female avatars.</summary>
public sealed class CompleteRegistrationView : View
{
    const float Width = 580, Height = 460, FaceSize = 150;

    /// <summary>Seconds to wait for the new avatar before the lobby opens.</summary>
    const float WayHome = 2;

    SexChoice sex = null!;

    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public ISmartfoxServerMediator Server { get; set; } = null!;
    [Inject] public AccountAnswers Answers { get; set; } = null!;
    [Inject] public ILoaderPanelLauncher Loader { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public ISceneController SceneController { get; set; } = null!;

    public static DisplayObject Build()
    {
        var view = new CompleteRegistrationView();
        return new DisplayObject(StartScenes.CompleteRegister).With(view).With(
            Surfaces.Window(() => Trans.Login.select_avatar_boy_or_girl, Width, Height).With(
                Texts.Create(() => Trans.Login.select_avatar_gender, Typography.Body, Palette.Mist, Width - 100).At(0, 108),
                SexChoice.Create(out view.sex, FaceSize).At(0, -20),
                Buttons.Primary(() => Trans.Buttons.CONTINUE, view.Register, 300).At(0, -160)));
    }

    [PostConstruct]
    public void Init()
    {
        PanelLoader.SetBaseDisplayObject(Object);
        // GoHome has two callers: the panel loader through this callback, and the timer started
        // after the answer.
        PanelLoader.SetCallback(GoHome);
        Listen(Answers.SexSelected, () =>
        {
            // The lobby opens when WayHome has passed, whether or not the requested player has
            // arrived by then.
            Server.RequestSyncSessionPlayer();
            Object.After(WayHome, GoHome);
        });
        // Face is 0 until Begin draws a number from 1 upwards, so this has to run before Register
        // reads it. Without an avatar of the player's own, the man stays selected.
        sex.Begin(Stage.Services.Random, Session.Player?.Avatar);
    }

    void Register()
    {
        Loader.Show();
        Server.SendRequestSelectSex(new() { Sex = sex.Chosen, Face = sex.Face });
    }

    void GoHome() => SceneController.Go(LobbyScenes.Home);
}

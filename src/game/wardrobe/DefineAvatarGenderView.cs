/*
 * Runs the pop-up in which the player picks a sex and a face, and sends that pick to the server.
 * Submit sets isAsked and leaves the loader up; GoOn, called on PlayerSaved, clears both and moves
 * on. If the saved player's sex is still undefined, it closes the panel instead of opening the
 * editor.
 */
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Wardrobe;

/// <summary>Asks whether the player wants a male or a female avatar, before the editor opens.</summary>
public sealed class DefineAvatarGenderView : View
{
    public const string RESOURCES_NAME = "Login/Define Avatar Gender";

    const float Width = 580, Height = 460, FaceSize = 150;

    bool isAsked;
    /// <summary>
    /// Set in Build through an out parameter, before the view is attached to the panel, because
    /// Init and Submit use it without a null check.
    /// </summary>
    SexChoice sex = null!;

    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public ISmartfoxServerMediator Server { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public ILoaderPanelLauncher Loader { get; set; } = null!;
    [Inject] public ISceneController SceneController { get; set; } = null!;

    public static DisplayObject Build()
    {
        var view = new DefineAvatarGenderView();
        var panel = Surfaces.PopUp(() => Trans.Login.select_avatar_boy_or_girl, Width, Height, out var window);
        window.With(
            Texts.Create(() => Trans.Login.select_avatar_gender, Typography.Body, Palette.Mist, Width - 100).At(0, 108),
            SexChoice.Create(out view.sex, FaceSize).At(0, -20),
            Buttons.Primary(() => Trans.Buttons.CONTINUE, view.Submit, 300).At(0, -160));
        return panel.With(view);
    }

    [PostConstruct]
    public void Init()
    {
        Listen(Session.PlayerSaved, GoOn);
        sex.Begin(Stage.Services.Random, Session.Player?.Avatar);
    }

    /// <summary>Opens the editor once the server has sent the updated player.</summary>
    void GoOn()
    {
        // Ignores a save that this view did not ask for, which would otherwise open the editor
        // before the player has chosen.
        if (!isAsked) return;
        isAsked = false;
        Loader.Hide();
        if (Session.Player!.Sex == SexDto.UNDEFINED) PanelLoader.Close(Object);
        else SceneController.Go(AvatarEditor.Scene);
    }

    void Submit()
    {
        // Further clicks while an answer is pending send no second request.
        if (isAsked) return;
        isAsked = true;
        Loader.Show();
        Server.SendRequestDefineAvatarSex(new() { Sex = sex.Chosen, Face = sex.Face });
    }
}

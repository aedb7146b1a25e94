using Zorvanta.Contract.Players;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Wardrobe;

/// <summary>The way to the avatar editor, and back to where the player came from.</summary>
public sealed class AvatarEditor(ISceneController sceneController, ISession session, IPanelLoader panelLoader)
{
    public const string Scene = "Avatarometer";

    /// <summary>Whoever came from there goes back there, and others home.</summary>
    public HashSet<string> ScenesToReturnTo { get; } = [];

    /// <summary>An avatar is a man's or a woman's: who has an account says so first.</summary>
    public void Open()
    {
        if (session.Player is { } player && !player.IamGuest() && player.Sex == SexDto.UNDEFINED)
            panelLoader.Go(new PopUpPanelLoaderModel(DefineAvatarGenderView.RESOURCES_NAME));
        else sceneController.Go(Scene);
    }

    public void Leave()
    {
        string last = sceneController.SceneChangeInfo.LastScene;
        sceneController.Go(ScenesToReturnTo.Contains(last) ? last : LobbyScenes.Home);
    }
}

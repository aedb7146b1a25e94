using Zorvanta.Contract.Players;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Wardrobe;

/// <summary>Opens the avatar editor, and returns to the previous scene afterwards.</summary>
public sealed class AvatarEditor(ISceneController sceneController, ISession session, IPanelLoader panelLoader)
{
    public const string Scene = "Avatarometer";

    /// <summary>
    /// The scenes to which the player returns if they came from there. From any other scene, they return to the lobby.
    /// </summary>
    public HashSet<string> ScenesToReturnTo { get; } = [];

    /// <summary>
    /// Opens the editor. Registered players who haven't chosen between male and female avatars are asked first.
    /// </summary>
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

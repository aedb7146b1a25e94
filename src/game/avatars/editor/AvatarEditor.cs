using Zorvanta.Contract.Players;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Avatars;

/// <summary>The way to the avatar editor, and back to where the player came from.</summary>
public sealed class AvatarEditor(ISceneController sceneController, ISession session, LiveRegisterLauncher liveRegister)
{
    /// <summary>An avatar is a man's or a woman's: who has an account says so first.</summary>
    public void Open()
    {
        if (session.Player is { } player && !player.IamGuest() && player.Sex == SexDto.UNDEFINED)
            liveRegister.LaunchDefineAvatarGender();
        else sceneController.GoToAvatarometer();
    }

    public void Leave()
    {
        if (sceneController.SceneChangeInfo.LastScene == SceneController.SLOTS_SCENE_NAME) sceneController.GoToSlots();
        else sceneController.GoToHome();
    }
}

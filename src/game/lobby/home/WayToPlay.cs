using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Lobby;

/// <summary>Opens the choice of a venue when the player clicks "Play". Some players have to choose a name first.</summary>
public sealed class WayToPlay(ISession session, LiveRegisterLauncher liveRegister, ISceneController sceneController)
{
    /// <summary>The level from which players need a name to play online.</summary>
    const int NamedLevel = 5;

    public void Begin()
    {
        if (session.Player is not { } player || player.IamGuest())
            liveRegister.LaunchLiveRegister(LiveRegisterLauncher.PLAY_REASON);
        else if (player.IamRegisteredGuest() && player.Level >= NamedLevel)
            liveRegister.LaunchLiveRegister(LiveRegisterLauncher.FORCE_REGISTERED_GUEST_REASON);
        else sceneController.Go(LobbyScenes.CustomVenue);
    }
}

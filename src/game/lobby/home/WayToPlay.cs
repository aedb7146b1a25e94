using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Lobby;

/// <summary>The button "Play" leads to the choice of a stake, and some first to a name.</summary>
public sealed class WayToPlay(ISession session, LiveRegisterLauncher liveRegister, ISceneController sceneController)
{
    /// <summary>From here on the others want to know whom they play with.</summary>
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

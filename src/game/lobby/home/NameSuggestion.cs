using Zorvanta.Game.Account;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Lobby;

/// <summary>Suggests now and then to guests who have reached level 1 that they choose a name.</summary>
public sealed class NameSuggestion(ISession session, LiveRegisterLauncher liveRegister, Random random)
{
    const int OneIn = 4;

    /// <returns>Whether the suggestion was made.</returns>
    public bool Make()
    {
        if (random.Next(OneIn) != 0) return false;
        if (session.Player is not { Level: > 0 } player || !player.IamRegisteredGuest()) return false;
        liveRegister.LaunchLiveRegister(LiveRegisterLauncher.SUGGEST_REGISTERED_GUEST_REASON);
        return true;
    }
}

using Zorvanta.Game.Account;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Lobby;

/// <summary>Now and then somebody without a name who has won something hears that he could have one.</summary>
public sealed class NameSuggestion(ISession session, LiveRegisterLauncher liveRegister, Random random)
{
    const int OneIn = 4;

    /// <returns>Whether this was the time for it.</returns>
    public bool Make()
    {
        if (random.Next(OneIn) != 0) return false;
        if (session.Player is not { Level: > 0 } player || !player.IamRegisteredGuest()) return false;
        liveRegister.LaunchLiveRegister(LiveRegisterLauncher.SUGGEST_REGISTERED_GUEST_REASON);
        return true;
    }
}

using Zorvanta.Contract.Match;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

/// <summary>A match between devices, through the server.</summary>
public sealed class OnlineMatch(IVenue? venue) : AbstractMatch(new OnlineMode(), venue), IOnlineMatch
{
    public bool IsResyncronized { get; private set; }

    public void SetAsResyncronized() => IsResyncronized = true;

    public void SetAsNewOnlineMatch() => IsResyncronized = false;
}

using Zorvanta.Contract.Match;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

/// <summary>A match between devices, through the server.</summary>
public sealed class OnlineMatch(Venue? venue) : AbstractMatch(new OnlineMode(), venue)
{
    /// <summary>The match was running already when this device came to it, and hasn't been caught up with yet.</summary>
    public bool IsResyncronized { get; private set; }

    public void SetAsResyncronized() => IsResyncronized = true;

    /// <summary>From now on the match goes its usual way.</summary>
    public void SetAsNewOnlineMatch() => IsResyncronized = false;
}

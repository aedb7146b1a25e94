using Zorvanta.Contract.Match;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

/// <summary>A match between clients, through the server.</summary>
public sealed class OnlineMatch(Venue? venue) : AbstractMatch(new OnlineMode(), venue)
{
    /// <summary>Whether the match was already running when this client joined it, and hasn't been restored yet.</summary>
    public bool IsResyncronized { get; private set; }

    public void SetAsResyncronized() => IsResyncronized = true;

    /// <summary>Marks the match as restored. From now on it continues normally.</summary>
    public void SetAsNewOnlineMatch() => IsResyncronized = false;
}

namespace Zorvanta.Game.Match;

public interface IOnlineMatch : IMatch
{
    /// <summary>The match was running already when this device came to it, and hasn't been caught up with yet.</summary>
    bool IsResyncronized { get; }

    /// <summary>From now on the match goes its usual way.</summary>
    void SetAsNewOnlineMatch();
}

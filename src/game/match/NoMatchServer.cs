namespace Zorvanta.Game.Match;

/// <summary>Stands where the game server is not: a match on this device asks it for nothing.</summary>
public sealed class NoMatchServer : IMatchServer
{
    public void SendGameAction(ResyncStatus resyncStatus) { }

    public void SendRequestSimulateAction(ResyncStatus resyncStatus) { }

    public void RequestLostActions(int lastBufferActionId) { }

    public void RequestMatchStatus() { }

    public void Disconnect(string reason) { }
}

using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

public interface IMatchFactory
{
    OfflineMatch CreateOffline();

    /// <summary>Reads the match from the variables of its room.</summary>
    OnlineMatch CreateOnline(SfsObject roomVariables);

    PreOnlineMatch CreatePreOnline();
}

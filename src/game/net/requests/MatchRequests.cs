using static Zorvanta.Contract.ExtensionRequestTypes;

namespace Zorvanta.Game.Net;

public static class MatchRequests
{
    extension(ISmartfoxServerMediator server)
    {
        public void RequestEnterMatch() => server.Request(REQUEST_ENTER_MATCH);
    }
}

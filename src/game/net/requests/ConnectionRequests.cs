using static Zorvanta.Contract.ExtensionRequestTypes;

namespace Zorvanta.Game.Net;

public static class ConnectionRequests
{
    extension(ISmartfoxServerMediator server)
    {
        public void RequestServerDatetime() => server.Request(SERVER_DATETIME_REQUEST);
    }
}

using Zorvanta.Contract.Lobby;
using Zorvanta.Contract.Players;
using Zorvanta.Game.Kernel;
using static Zorvanta.Contract.ExtensionRequestTypes;

namespace Zorvanta.Game.Net;

public static class LobbyRequests
{
    extension(ISmartfoxServerMediator server)
    {
        public void EnterLimbo(GameConfigBase request) => server.Request(LIMBO, request);

        public void ExitLimbo() => server.Request(LIMBO_EXIT);

        public void SendRateOnAndroid() => server.Request(RATE_ON_ANDROID);

        public void SendBadRateOpinion(BadRateOpinionRequest request) => server.Request(BAR_RATE_OPINION, request);

        public void RequestMatchesInfo(ObjectInfoRequest request) => server.Request(MATCHES_INFO_REQUEST, request);

        public void RequestRunningMatchesCount() => server.Request(RUNNING_MATCHES_COUNT_REQUEST);

        public void RequestVenuePlayers() => server.Request(VENUE_PLAYERS_REQUEST);

        public void RequestMatchesList(MatchListRequest request) => server.Request(MATCHES_LIST_REQUEST, request);
    }
}

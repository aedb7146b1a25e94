using Zorvanta.Contract.Players;
using static Zorvanta.Contract.ExtensionRequestTypes;

namespace Zorvanta.Game.Net;

public static class PlayersRequests
{
    extension(ISmartfoxServerMediator server)
    {
        public void RequestPlayersInfo(ObjectInfoRequest request) => server.Request(PLAYERS_INFO_REQUEST, request);

        public void RequestPlayersByUsernameInfo(ObjectInfoRequest request) =>
            server.Request(PLAYERS_INFO_BY_USERNAME_REQUEST, request);

        public void RequestPlayerIdsUsernameMatch(IdsUsernameMatchRequest request) =>
            server.Request(PLAYERS_IDS_NAME_MATCH_REQUEST, request);

        public void RequestPlayersInSight(PlayersInSightRequest request) => server.Request(PLAYERS_IN_SIGHT_REQUEST, request);

        public void RequestOnlinePlayerList() => server.Request(ONLINE_PLAYER_LIST_REQUEST);

        public void RequestOnlinePlayerCount() => server.Request(ONLINE_PLAYER_COUNT_REQUEST);

        public void RequestPlayersInGame(PlayersInGameRequest request) => server.Request(PLAYERS_IN_GAME_REQUEST, request);

        public void RequestPlayerFriends(PlayerFriendsRequest request) => server.Request(USER_FRIEND_REQUEST, request);

        public void RequestAddFriends(ModifyFriendsRequest request) => server.Request(ADD_FRIEND_REQUEST, request);

        public void RequestRemoveFriends(ModifyFriendsRequest request) => server.Request(REMOVE_FRIEND_REQUEST, request);

        public void RequestBlockPlayers(ModifyBlockedPlayersRequest request) => server.Request(BLOCK_PLAYERS_REQUEST, request);

        public void RequestUnblockPlayers(ModifyBlockedPlayersRequest request) =>
            server.Request(UNBLOCK_PLAYERS_REQUEST, request);

        public void RequestReportPlayer(ReportPlayerRequest request) => server.Request(REPORT_PLAYER_REQUEST, request);

        public void RequestHighscore(HighscoreRequest request) => server.Request(HIGHSCORE_REQUEST, request);

        public void RequestRanking(RankingRequest request) => server.Request(USER_RANKING_REQUEST, request);

        public void RequestUpdatePlayerStatus(UpdatePlayerStatusRequest request) =>
            server.Request(UPDATE_PLAYER_STATUS_REQUEST, request);
    }
}

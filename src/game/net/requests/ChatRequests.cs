using Zorvanta.Contract.Chat;
using static Zorvanta.Contract.ExtensionRequestTypes;

namespace Zorvanta.Game.Net;

public static class ChatRequests
{
    extension(ISmartfoxServerMediator server)
    {
        public void RequestChatMatchMessage(ChatMatchRequest request) => server.Request(CHAT_MATCH_REQUEST, request);

        public void RequestChatPrivateMessage(ChatPrivateRequest request) => server.Request(CHAT_PRIVATE_REQUEST, request);

        public void RequestChatPublicMessage(ChatPublicRequest request) => server.Request(CHAT_PUBLIC_REQUEST, request);

        public void RequestUpdateSortPhrases(UpdateSortPhrasesRequest request) =>
            server.Request(UPDATE_SORT_PHRASES_REQUEST, request);

        public void RequestChallengePlayer(ChallengePlayerRequest request) => server.Request(CHALLENGE_PLAYER_REQUEST, request);

        public void RequestChallengeCustom(ChallengePlayerRequest request) => server.Request(CHALLENGE_CUSTOM_REQUEST, request);

        public void RequestChallengeRematch(ChallengeRematchRequest request) =>
            server.Request(CHALLENGE_REMATCH_REQUEST, request);

        public void RequestChallengeConfirm(ChallengeConfirmRequest request) =>
            server.Request(CHALLENGE_CONFIRM_REQUEST, request);

        public void RequestNotAcceptRematch(NotAcceptRematchRequest request) =>
            server.Request(CHALLENGE_USER_NOT_ACCEPT_REMATCH_REQUEST, request);

        public void RequestChallengeReject(ChallengeRejectRequest request) =>
            server.Request(CHALLENGE_REJECTED_REQUEST, request);
    }
}

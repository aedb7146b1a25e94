using Zorvanta.Contract.Slots;
using static Zorvanta.Contract.ExtensionRequestTypes;

namespace Zorvanta.Game.Net;

public static class SlotsRequests
{
    extension(ISmartfoxServerMediator server)
    {
        public void RequestMiniSlotSpin(MiniSlotSpinRequest request) => server.Request(BET_ON_MINISLOTS_REQUEST, request);

        public void RequestSlotSpin(SlotSpinRequest request) => server.Request(BET_ON_SUPERSLOTS_REQUEST, request);

        public void RequestSlotFreeCoins() => server.Request(GET_FREE_COINS_SUPERSLOTS_REQUEST);

        public void RequestSlotsBonus(SlotBonusRequest request) => server.Request(EXCHANGE_SUPERSLOTS_BONUS_REQUEST, request);

        public void RequestEnterSlotsVenue(SlotVenueRequest request) => server.Request(ENTER_SUPERSLOTS_VENUE, request);

        public void RequestExitSlotsVenue(SlotVenueRequest request) => server.Request(EXIT_SUPERSLOTS_VENUE, request);

        public void RequestExchangeSlotsVenueBonus(SlotVenueRequest request) =>
            server.Request(EXCHANGE_SUPERSLOTS_VENUE_BONUS_REQUEST, request);

        public void RequestSlotsVenueStatus(SlotsVenueStatusRequest request) => server.Request(SUPERSLOTS_STATUS, request);

        public void RequestSlotsTournamentStatus(SlotsTournamentStatusRequest request) =>
            server.Request(SUPERSLOTS_TOURNAMENT_STATUS, request);

        public void RequestMiniSlotExchangeBonus() => server.Request(EXCHANGE_MINISLOTS_BONUS_REQUEST);

        public void RequestMiniSlotExchangeRedBonus() => server.Request(EXCHANGE_MINISLOTS_RED_BONUS_REQUEST);

        public void RequestMiniSlotUserAndSharedStatus() => server.Request(QUERY_MINISLOTS_USER_SHARE_STATUS);
    }
}

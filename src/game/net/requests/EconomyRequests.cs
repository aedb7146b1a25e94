using Zorvanta.Contract.Economy;
using static Zorvanta.Contract.ExtensionRequestTypes;

namespace Zorvanta.Game.Net;

public static class EconomyRequests
{
    extension(ISmartfoxServerMediator server)
    {
        public void RequestCheckout(CheckoutRequest request) => server.Request(CHECKOUT_REQUEST, request);

        public void RequestVirtualStore(VirtualStoreRequest request) => server.Request(VIRTUAL_STORE, request);

        public void RequestCardsSeen(CardsSeenRequest request) => server.Request(CARDS_SEEN_REQUEST, request);

        public void RequestUserGift(RequestUserGiftRequest request) => server.Request(REQUEST_USER_GIFT, request);

        public void RequestOpenUserGift(OpenUserGiftRequest request) => server.Request(OPEN_USER_GIFT, request);

        public void RequestUpdateActiveProducts(UpdateActiveProductRequest request) =>
            server.Request(UPDATE_ACTIVE_PRODUCT_REQUEST, request);

        public void RequestBecomeVip(BecomeVipRequest request) => server.Request(BECOME_VIP_REQUEST, request);
    }
}

/*
 * Turns the clients' store requests and the operator's sale command into calls on server.Products,
 * which holds the catalogue and what players own. Register connects both, and OnLogin puts the
 * player's products into the log-in answer. A purchase goes from Sell, which looks up the ids and
 * answers, to TrySell, which checks, charges and hands out within one transaction. A new price
 * goes from SetPrice through TellPrices to the players.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Economy;
using Zorvanta.Protocol;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Economy;

/// <summary>Sells products for coins, and stores which of them each player uses.</summary>
sealed class Shop(GameServer server, Database database) : IFeature
{
    static readonly Serializer Json = new();

    public void Register(Requests requests)
    {
        requests.OnZone<CheckoutRequest>(ExtensionRequestTypes.CHECKOUT_REQUEST, Sell);
        requests.OnZone<UpdateActiveProductRequest>(ExtensionRequestTypes.UPDATE_ACTIVE_PRODUCT_REQUEST, UpdateActive);
        requests.OnZone<VirtualStoreRequest>(ExtensionRequestTypes.VIRTUAL_STORE, (session, request) =>
        {
            // The client names the fingerprint of the catalogue that it has. It gets the prices
            // only if that differs from the current one, and no answer otherwise.
            if (request.Known != server.Products.Catalogue.Fingerprint) TellPrices([session]);
        });
        server.Operator.On(
            "sale", "cbasic 900", "sells a product for less, until it is sold for its old price again", SetPrice);
    }

    public void OnLogin(Session session, LoginResult answer)
    {
        if (session.Account is not { } account) return;
        var products = server.Products.Load(account.Id);
        answer.Products = Json.Serialize(products.ToRecords());
        answer.ActiveProducts = [.. products.Active.Select(product => product.CheckoutId)];
    }

    /// <summary>
    /// Sends the whole catalogue if no category is given. The records are serialized once for all
    /// the receivers.
    /// </summary>
    void TellPrices(IEnumerable<Session> players, ProductCategory? only = null)
    {
        var message = new SfsObject { ["store"] = Json.Serialize(server.Products.Catalogue.ToRecords(only)) };
        foreach (var player in players) player.Respond(ExtensionRequestTypes.VIRTUAL_STORE, message);
    }

    /// <param name="sale">The name of a product and its price. If several products have the name, the checkout id is needed
    /// instead.</param>
    string SetPrice(string sale)
    {
        // "cbasic 900" gives the name cbasic and the price 900. A missing price, a third word, or
        // a price such as 0 or 9x leads to the hint below.
        if (sale.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [var name, var coins]
            || !int.TryParse(coins, out int price) || price <= 0)
        {
            return "Type a product and its price in coins, such as: sale cbasic 900";
        }
        Product[] found = [.. server.Products.Catalogue.Categories.SelectMany(category => category.Products)
            .Where(product => product.Name == name || product.CheckoutId == name)];
        if (found.Length == 0) return $"No product is called {name}";
        if (found is not [var product]) return $"Which one? {string.Join(", ", found.Select(product => product.CheckoutId))}";
        if (product.IsFree) return $"{name} is free";
        server.Products.SetPrice(product, price);
        TellPrices(server.Sessions.Where(session => session.User != null), product.Category);
        return $"{name} costs {product.SaleCost} of {product.Cost} coins now";
    }

    void Sell(Session session, CheckoutRequest request)
    {
        long account = session.Account!.Id;
        // An unknown id becomes null here, and a single null refuses the whole cart before
        // anything is charged.
        Product?[] cart = [.. request.ProductIds.Select(server.Products.Catalogue.Find)];
        var answer = new CheckoutResponse();
        if (!cart.Contains(null) && database.InTransaction(() => TrySell(account, cart!)))
        {
            answer.Result = true;
            answer.PlayerData = Json.Serialize(server.Players.Find(account));
            answer.ProductsData = Json.Serialize(server.Products.Load(account).ToRecords());
        }
        session.Respond(ExtensionRequestTypes.CHECKOUT_RESPONSE, answer);
    }

    /// <summary>
    /// Every refusal returns before the first Add, so a refused cart gives the player nothing. One
    /// VIP product in the cart makes the status necessary for all of it.
    /// </summary>
    bool TrySell(long account, Product[] cart)
    {
        var products = server.Products.Load(account);
        var status = server.Players.Find(account).vipStatus;
        if (cart.Any(product => product.IsVipProduct) && !status.IsEnable()) return false;
        int cost = 0;
        foreach (var product in cart)
        {
            // The cost is asked for before the stock is raised. This changes only the loaded copy;
            // the database gets the products by Add, after the payment.
            cost += products.CostOf(product);
            // A product that is in the cart twice is paid for once.
            products.SetStock(product, products.Stock(product) + 1);
        }
        // A cart that costs nothing is handed out without touching the coins.
        if (cost > 0 && !server.Coins.Change(account, -cost, "purchase")) return false;
        foreach (var product in cart) server.Products.Add(account, product);
        return true;
    }

    void UpdateActive(Session session, UpdateActiveProductRequest request)
    {
        long account = session.Account!.Id;
        // Unknown ids are dropped here, while they refuse a purchase. The list replaces the
        // earlier choice, so a product that is missing from it is switched off.
        server.Products.SetActive(
            account, request.SerializeProducts.Select(server.Products.Catalogue.Find).OfType<Product>(),
            server.Players.Find(account).vipStatus);
    }
}

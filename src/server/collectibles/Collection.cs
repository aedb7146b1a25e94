using System.Text.Json;
using Zorvanta.Contract;
using Zorvanta.Contract.Economy;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Collectibles;

/// <summary>The picture cards that players have won or bought.</summary>
public sealed class Collection(GameServer server, Database database) : IFeature
{
    /// <summary>Cards that the player has not looked at yet.</summary>
    internal const string News = "ALTER TABLE products ADD COLUMN is_new INTEGER NOT NULL DEFAULT 0";

    public void Register(Requests requests) => requests.OnZone<CardsSeenRequest>(
        ExtensionRequestTypes.CARDS_SEEN_REQUEST, Forget);

    /// <summary>
    /// Gives a player the card, or another copy of it, and pays the prize when it completes a topic. Must be called in the same
    /// transaction as the change that the card is for.
    /// </summary>
    public void Add(long account, Collectible card) => database.InTransaction(() =>
    {
        // Another copy can't complete a topic.
        if (server.Products.Add(account, card) > 1) return;
        var products = server.Products.Load(account);
        if (card.Category.Products.All(products.IsBuyed))
            server.Coins.ChangeOnce(account, Collectible.PrizeOf(card.Category), "full topic", card.Topic);
    });

    void Forget(Session session, CardsSeenRequest request) => database.Execute(
        "UPDATE products SET is_new = 0 WHERE account = ?1 AND product IN (SELECT value FROM json_each(?2))",
        session.Account!.Id, JsonSerializer.Serialize(request.Cards));
}

using System.Text.Json;
using Zorvanta.Contract;
using Zorvanta.Contract.Economy;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Collectibles;

/// <summary>Remembers which picture cards the players have looked at.</summary>
sealed class Collection(GameServer server, Database database) : IFeature
{
    /// <summary>Cards that the player has not looked at yet.</summary>
    internal const string News = "ALTER TABLE products ADD COLUMN is_new INTEGER NOT NULL DEFAULT 0";

    public void Register(Requests requests) => requests.OnZone<CardsSeenRequest>(
        ExtensionRequestTypes.CARDS_SEEN_REQUEST, Forget);

    /// <summary>If the disk is full, the cards stay new, so that players can still look at them.</summary>
    void Forget(Session session, CardsSeenRequest request) => server.Guard(() => database.Execute(
        "UPDATE products SET is_new = 0 WHERE account = ?1 AND product IN (SELECT value FROM json_each(?2))",
        session.Account!.Id, JsonSerializer.Serialize(request.Cards)));
}

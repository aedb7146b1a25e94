using Zorvanta.Contract.Account;
using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Players;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Economy;

/// <summary>Updates the player and their products with the data from the server.</summary>
public sealed class SyncSessionPlayerResponseCommand(ISession session, ProductManager products, ISerializer serializer)
    : MessageCommand<SyncSessionPlayerResponse>
{
    protected override void Run(SyncSessionPlayerResponse answer)
    {
        var record = serializer.Deserialize<PlayerDto>(answer.PlayerData);
        // Another player may have logged in since the request.
        if (session.Player is not { } player || player.UserId != record.userId) return;
        session.SavePlayer(player.With(record));
        products.UpdateProductBuyStatus(serializer.Deserialize<List<FamilyDto<ProductDto>>>(answer.ProductsData));
    }
}

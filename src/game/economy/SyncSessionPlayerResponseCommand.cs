using Zorvanta.Contract.Account;
using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Players;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Economy;

/// <summary>The server tells anew what the player has.</summary>
public sealed class SyncSessionPlayerResponseCommand(ISession session, ProductManager products, ISerializer serializer)
    : MessageCommand<SyncSessionPlayerResponse>
{
    protected override void Run(SyncSessionPlayerResponse answer)
    {
        var record = serializer.Deserialize<PlayerDto>(answer.PlayerData);
        // Another player may have logged in since it was asked for.
        if (session.Player is not { } player || player.UserId != record.userId) return;
        session.SavePlayer(player.With(record));
        products.UpdateProductBuyStatus(serializer.Deserialize<List<FamilyDto<ProductDto>>>(answer.ProductsData));
    }
}

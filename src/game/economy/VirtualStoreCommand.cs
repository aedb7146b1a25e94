using Zorvanta.Contract.Economy;
using Zorvanta.Game.Net;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Economy;

/// <summary>
/// Updates the prices and the order of the products in the shop. The server sends them if they differ from those of the game.
/// </summary>
public sealed class VirtualStoreCommand(ProductManager products, ISerializer serializer) : MessageCommand<SfsObject>
{
    protected override void Run(SfsObject message) =>
        products.UpdateStore(serializer.Deserialize<List<FamilyDto<StoreProductDto>>>(message.Get<string>("store")));
}

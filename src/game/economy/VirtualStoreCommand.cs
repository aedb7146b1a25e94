using Zorvanta.Contract.Economy;
using Zorvanta.Game.Net;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Economy;

/// <summary>The server tells prices and an order of the shop that the game doesn't know.</summary>
public sealed class VirtualStoreCommand(ProductManager products, ISerializer serializer) : MessageCommand<SfsObject>
{
    protected override void Run(SfsObject message) =>
        products.UpdateStore(serializer.Deserialize<List<FamilyDto<StoreProductDto>>>(message.Get<string>("store")));
}

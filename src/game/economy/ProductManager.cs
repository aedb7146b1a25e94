using Zorvanta.Contract;
using Zorvanta.Contract.Economy;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Economy;

/// <summary>
/// The products that the player owns, and the table, cue and phrases in use. Every change sends <see cref="Changed"/>.
/// </summary>
public sealed class ProductManager(
    ApplicationConfiguration appConfig, ISession session, ISmartfoxServerMediator sfsMediator)
{
    readonly ProductCatalogue catalogue = appConfig.Products;

    public Signal Changed { get; } = new();

    public PlayerProducts Products { get; private set; } = new(appConfig.Products);

    public Product ActiveTable => Products.GetActive(catalogue.Tables);
    public Product ActiveCue => Products.GetActive(catalogue.Cues);

    /// <summary>Replaces all products when a player logs in.</summary>
    /// <param name="active">The checkout ids of the products in use. Those that the player may no longer use are skipped.</param>
    public void Begin(IEnumerable<FamilyDto<ProductDto>> owned, IEnumerable<string> active)
    {
        Products = new(catalogue);
        Products.Take(owned);
        foreach (string id in active)
        {
            if (catalogue.Find(id) is { } product && IsProductActivable(product)) Products.Activate(product);
        }
        ShowDesigns();
        Changed.Send();
    }

    /// <summary>Takes over the prices and the order of the products in the shop from the server.</summary>
    public void UpdateStore(IEnumerable<FamilyDto<StoreProductDto>> store)
    {
        catalogue.Take(store);
        Changed.Send();
    }

    public void UpdateProductBuyStatus(IEnumerable<FamilyDto<ProductDto>> owned)
    {
        Products.Take(owned);
        // The player may no longer be a VIP.
        Product[] lost = [.. Products.Active.Where(product => !IsProductActivable(product))];
        Array.ForEach(lost, Products.Deactivate);
        if (lost.Length > 0) ShowDesigns();
        Changed.Send();
    }

    public bool IsProductActivable(Product product) => Products.IsProductActivable(product, session.Player?.VipStatus ?? new());

    /// <summary>Puts a product in use. Phrases are added to the others, a table or a cue replaces the one before.</summary>
    public void Activate(Product product)
    {
        if (product is PhraseSet) Products.Activate(product);
        else Products.ActivateOnly(product);
        Report();
    }

    public void Deactivate(Product product)
    {
        Products.Deactivate(product);
        Report();
    }

    void Report()
    {
        sfsMediator.RequestUpdateActiveProducts(
            new() { SerializeProducts = [.. Products.Active.Select(product => product.CheckoutId)] });
        ShowDesigns();
        Changed.Send();
    }

    /// <summary>
    /// Publishes the table and the cue in use to the other players at the table, and shows the cue in the player's profile.
    /// </summary>
    void ShowDesigns()
    {
        session.Player?.UpdateCue(ActiveCue.Name);
        sfsMediator.UpdateSfsUserVariable(UserSfsVariables.DESIGN, ActiveTable.Name);
        sfsMediator.UpdateSfsUserVariable(UserSfsVariables.SECONDARY_DESIGN, ActiveCue.Name);
    }
}

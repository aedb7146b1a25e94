using Zorvanta.Contract;
using Zorvanta.Contract.Economy;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Economy;

/// <summary>
/// What the player at this device owns, and which table, cue and phrases he has in use. <see cref="Changed"/> tells
/// of every change.
/// </summary>
public sealed class ProductManager(
    ApplicationConfiguration appConfig, ISession session, ISmartfoxServerMediator sfsMediator)
{
    readonly ProductCatalogue catalogue = appConfig.Products;

    public Signal Changed { get; } = new();

    public PlayerProducts Products { get; private set; } = new(appConfig.Products);

    public Product ActiveTable => Products.GetActive(catalogue.Tables);
    public Product ActiveCue => Products.GetActive(catalogue.Cues);

    /// <summary>Another player: nothing of the one before is his.</summary>
    /// <param name="active">The checkout ids of what he had in use; what he may not use any more is left out.</param>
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

    /// <summary>The server tells prices and an order of the shop that the game doesn't know.</summary>
    public void UpdateStore(IEnumerable<FamilyDto<StoreProductDto>> store)
    {
        catalogue.Take(store);
        Changed.Send();
    }

    public void UpdateProductBuyStatus(IEnumerable<FamilyDto<ProductDto>> owned)
    {
        Products.Take(owned);
        // A VIP may have ceased to be one.
        Product[] lost = [.. Products.Active.Where(product => !IsProductActivable(product))];
        Array.ForEach(lost, Products.Deactivate);
        if (lost.Length > 0) ShowDesigns();
        Changed.Send();
    }

    public bool IsProductActivable(Product product) => Products.IsProductActivable(product, session.Player?.VipStatus ?? new());

    /// <summary>Puts a product in use: phrases beside the others, a table or a cue in place of the one before.</summary>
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

    /// <summary>The others at the table see by these what this player plays with, and he himself on his profile.</summary>
    void ShowDesigns()
    {
        session.Player?.UpdateCue(ActiveCue.Name);
        sfsMediator.UpdateSfsUserVariable(UserSfsVariables.DESIGN, ActiveTable.Name);
        sfsMediator.UpdateSfsUserVariable(UserSfsVariables.SECONDARY_DESIGN, ActiveCue.Name);
    }
}

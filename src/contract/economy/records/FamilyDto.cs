namespace Zorvanta.Contract.Economy;

/// <summary>Products by family and category, for messages and stored records.</summary>
/// <typeparam name="TProduct">The data of each product: <see cref="ProductDto"/> or <see cref="StoreProductDto"/>.</typeparam>
public sealed class FamilyDto<TProduct>
{
    public string name { get; set; } = "";
    public List<CategoryDto<TProduct>> categories { get; set; } = [];
}

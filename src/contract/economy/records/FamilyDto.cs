namespace Zorvanta.Contract.Economy;

/// <summary>Products by family and category, as both ends write them into texts.</summary>
/// <typeparam name="TProduct">What is told of each: <see cref="ProductDto"/> or <see cref="StoreProductDto"/>.</typeparam>
public sealed class FamilyDto<TProduct>
{
    public string name { get; set; } = "";
    public List<CategoryDto<TProduct>> categories { get; set; } = [];
}

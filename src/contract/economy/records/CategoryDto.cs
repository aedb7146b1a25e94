namespace Zorvanta.Contract.Economy;

public sealed class CategoryDto<TProduct>
{
    public string name { get; set; } = "";
    public List<TProduct> products { get; set; } = [];
}

namespace Zorvanta.Engine.Resources;

/// <summary>A set of pictures by name.</summary>
public sealed class Atlas
{
    readonly Dictionary<string, Lazy<Picture>> pictures = [];

    /// <summary>An atlas whose pictures replace those with the same names. Sprites that show them change at once.</summary>
    public Atlas? Cover { get; set; }

    public IEnumerable<string> Names => Cover == null ? pictures.Keys : pictures.Keys.Union(Cover.Names);

    public Picture? this[string picture] =>
        Cover?[picture] ?? (pictures.TryGetValue(picture, out var found) ? found.Value : null);

    public bool Has(string picture) => Cover?.Has(picture) == true || pictures.ContainsKey(picture);

    public void Add(string picture, Func<Picture> load) => pictures[picture] = new Lazy<Picture>(load);
}

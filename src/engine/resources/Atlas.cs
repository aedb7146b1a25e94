namespace Zorvanta.Engine.Resources;

/// <summary>
/// Pictures by name. While an atlas has a replacement, it answers with that one's pictures, so every sprite that draws from
/// it changes at once.
/// </summary>
public sealed class Atlas
{
    readonly Dictionary<string, Lazy<Picture>> pictures = [];

    public Atlas? Replacement { get; set; }

    public IEnumerable<string> Names => Replacement?.Names ?? pictures.Keys;

    public Picture? this[string picture] =>
        Replacement != null ? Replacement[picture] : pictures.TryGetValue(picture, out var found) ? found.Value : null;

    public bool Has(string picture) => Replacement?.Has(picture) ?? pictures.ContainsKey(picture);

    public void Add(string picture, Func<Picture> load) => pictures[picture] = new Lazy<Picture>(load);
}

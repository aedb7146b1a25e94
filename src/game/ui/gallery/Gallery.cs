using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Ui;

/// <summary>
/// Everything that the game shows, in the states worth looking at, each with a name such as "Shop, no coins". Subsystems add
/// theirs when they start; people browse them in the scene "Gallery", and a test renders each in every language.
/// </summary>
public sealed class Gallery
{
    readonly SortedDictionary<string, Action<Injector>> exhibits = new(StringComparer.Ordinal);

    public IEnumerable<string> Names => exhibits.Keys;

    /// <param name="show">Brings the state about by the services of the running game, such as <see cref="IPanelLoader"/>.</param>
    public void Add(string name, Action<Injector> show) => exhibits.Add(name, show);

    /// <summary>A panel that needs nothing but to be opened.</summary>
    public void AddPanel(string name, string resourceName) =>
        Add(name, services => services.Get<IPanelLoader>().Go(new DefaultPanelLoaderModel(resourceName)));

    /// <summary>A scene that needs nothing but to be loaded.</summary>
    public void AddScene(string name, string sceneName) => Add(name, services => services.Get<Stage>().LoadScene(sceneName));

    /// <summary>The exhibit shown last.</summary>
    public string? OnShow { get; private set; }

    public void Show(string name, Injector services)
    {
        OnShow = name;
        exhibits[name](services);
    }
}

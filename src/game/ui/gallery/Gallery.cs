using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

/// <summary>
/// Everything that the game shows, in the states worth looking at, each with a name such as "Shop, no coins". Subsystems add
/// theirs when they start; people browse them in the scene "Gallery", and a test renders each in every language.
/// </summary>
public sealed class Gallery
{
    readonly SortedDictionary<string, Action<Injector>> exhibits = new(StringComparer.Ordinal);

    public IEnumerable<string> Names => exhibits.Keys;

    /// <summary>The exhibit shown last, until the visitor goes back to the list.</summary>
    public string? OnShow { get; private set; }

    /// <param name="show">Brings the state about by the services of the running game, such as <see cref="IPanelLoader"/>.</param>
    public void Add(string name, Action<Injector> show) => exhibits.Add(name, show);

    /// <summary>A panel that needs nothing but to be opened.</summary>
    public void AddPanel(string name, string resourceName) =>
        Add(name, services => services.Get<IPanelLoader>().Go(new DefaultPanelLoaderModel(resourceName)));

    /// <summary>A scene that needs nothing but to be loaded.</summary>
    public void AddScene(string name, string sceneName) => Add(name, services => GoTo(sceneName, services));

    public void Show(string name, Injector services)
    {
        OnShow = name;
        exhibits[name](services);
    }

    public void ShowList(Injector services)
    {
        OnShow = null;
        GoTo(GalleryLayout.SceneName, services);
    }

    public static void GoTo(string sceneName, Injector services)
    {
        services.Get<ISceneController>().Leaving.Send();
        services.Get<ISceneController>().ForceChangeScene(sceneName);
    }
}

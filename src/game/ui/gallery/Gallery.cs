using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

/// <summary>
/// The exhibits: all screens of the game in their important states, each with a name such as "Shop, no coins". Subsystems add
/// theirs when they start. Developers browse them in the scene "Gallery", and a test renders each in every language.
/// </summary>
public sealed class Gallery
{
    readonly SortedDictionary<string, Action<Injector>> exhibits = new(StringComparer.Ordinal);

    public IEnumerable<string> Names => exhibits.Keys;

    /// <summary>The current exhibit; null while the list is shown.</summary>
    public string? OnShow { get; private set; }

    /// <param name="show">Shows the exhibit, with the services of the running game such as <see cref="IPanelLoader"/>.</param>
    public void Add(string name, Action<Injector> show) => exhibits.Add(name, show);

    /// <summary>Adds a panel that only needs to be opened.</summary>
    public void AddPanel(string name, string resourceName) =>
        Add(name, services => services.Get<IPanelLoader>().Go(new DefaultPanelLoaderModel(resourceName)));

    /// <summary>Adds a scene that only needs to be loaded.</summary>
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

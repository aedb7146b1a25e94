/*
 * Shows a button for each exhibit in a scrolling grid, which Init builds once the services are
 * injected. A press goes through Show to Gallery.Show, which remembers the name and runs the
 * exhibit.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

/// <summary>The list of exhibits.</summary>
public sealed class GalleryView : View
{
    const int Columns = 3;
    const float CellWidth = 310, CellHeight = 58;

    [Inject] public Gallery Gallery { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;
    [Inject] public Context Context { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        PanelLoader.SetBaseDisplayObject(Object);
        // A copy, because the grid's buttons look up their names by index.
        string[] names = [.. Gallery.Names];
        var list = new ScrollGridsView(Columns * CellWidth, 520, CellWidth, CellHeight, Columns, index =>
            Buttons.Create(
                ButtonLook.Secondary, () => names[index], () => Show(names[index]), CellWidth - 14, CellHeight - 10));
        Object.Add(new DisplayObject("List") { Components = { list } });
        list.Show(names.Length);
        Object.Add(Texts.Small(() => "F1 leads back here").At(0, -350));
        // ExhibitRestart reloads the scene without clearing OnShow, so the exhibit opens again;
        // ShowList clears it first, so F1 ends at the list.
        if (Gallery.OnShow is { } again) Timer.Defer(() => Show(again));
    }

    void Show(string name) => Gallery.Show(name, Context.Injector);
}

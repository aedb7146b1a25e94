using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>Marks the part of the match scene that panels open over.</summary>
public sealed class GamePanelView : View
{
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;

    [PostConstruct]
    public void Init() => PanelLoader.SetBaseDisplayObject(Object);
}

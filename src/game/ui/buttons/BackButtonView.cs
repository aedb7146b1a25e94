using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>A click closes the top panel, or leaves the scene by its own way back.</summary>
public sealed class BackButtonView : View, IStarted
{
    [Inject] public IPanelLoader? PanelLoader { get; set; }

    void IStarted.OnStart()
    {
        if (Object.Get<TouchArea>() is { } area) area.Clicked += () => PanelLoader?.Back();
    }
}

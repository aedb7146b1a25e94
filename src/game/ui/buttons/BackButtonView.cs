using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>Makes a click close the top panel, or leave the scene if no panel is open.</summary>
public sealed class BackButtonView : View, IStarted
{
    [Inject] public IPanelLoader? PanelLoader { get; set; }

    void IStarted.OnStart()
    {
        if (Object.Get<TouchArea>() is { } area) area.Clicked += () => PanelLoader?.Back();
    }
}

using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Startup;

/// <summary>Lists all sprites below its object that have no atlas in the developer console.</summary>
public sealed class AtlasFinderView : View, IStarted
{
    [Inject] public Log Log { get; set; } = null!;

    void IStarted.OnStart() => Look(Object);

    void Look(DisplayObject parent)
    {
        foreach (var child in parent.Children)
        {
            if (child.Widget is not Sprite sprite) Look(child);
            else if (sprite.Atlas.Length == 0) Log.Trace(child.Name);
        }
    }
}

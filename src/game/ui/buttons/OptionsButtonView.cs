/*
 * Passes a press of this button on as an ON_OPTIONS event; the view itself opens nothing.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

public sealed class OptionsButtonView : View
{
    [Inject] public Dispatcher Dispatcher { get; set; } = null!;

    public void OnPressOptions() => Dispatcher.Dispatch(CoreEvents.ON_OPTIONS);
}

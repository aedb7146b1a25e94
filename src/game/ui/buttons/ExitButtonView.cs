/*
 * Passes a press of this button on as an ON_EXIT event; the view itself closes nothing.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

public sealed class ExitButtonView : View
{
    [Inject] public Dispatcher Dispatcher { get; set; } = null!;

    public void OnPressExit() => Dispatcher.Dispatch(CoreEvents.ON_EXIT);
}

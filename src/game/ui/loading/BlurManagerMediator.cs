/*
 * Passes the core events for blur on to the view and takes the blur off before a scene exits.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

public sealed class BlurManagerMediator(BlurManagerView view) : Mediator
{
    public override void OnRegister()
    {
        Listen<Action?>(CoreEvents.BLUR_ON, view.BlurOn);
        Listen<Action?>(CoreEvents.BLUR_OFF, view.BlurOff);
        Listen(CoreEvents.PRE_EXIT_SCENE, () => view.BlurOff(null));
    }
}

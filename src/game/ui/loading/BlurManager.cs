using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

public sealed class BlurManager(Dispatcher dispatcher) : IBlurManager
{
    public void BlurOn() => dispatcher.Dispatch(CoreEvents.BLUR_ON);

    public void BlurOff() => dispatcher.Dispatch(CoreEvents.BLUR_OFF);
}

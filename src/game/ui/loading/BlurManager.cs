using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

public sealed class BlurManager(Dispatcher dispatcher) : IBlurManager
{
    public void blurOn() => dispatcher.Dispatch(CoreEvents.BLUR_ON);

    public void blurOff() => dispatcher.Dispatch(CoreEvents.BLUR_OFF);
}

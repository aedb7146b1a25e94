using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Ui;

/// <summary>
/// Blurs the scene and blocks its clicks, for example while a notification is open. The latest call decides. Objects on the layer
/// <c>LayerHelper.NON_BLUR</c> stay sharp.
/// </summary>
public sealed class BlurManager
{
    public bool IsOn { get; private set; }

    /// <summary>Whether the transition to the blurred or sharp screen has finished.</summary>
    public bool IsSettled { get; private set; } = true;

    public Signal Changed { get; } = new();
    public Signal Settled { get; } = new();

    public void BlurOn() => Set(true);

    public void BlurOff() => Set(false);

    internal void Settle()
    {
        IsSettled = true;
        Settled.Send();
    }

    void Set(bool isOn)
    {
        (IsOn, IsSettled) = (isOn, false);
        Changed.Send();
    }
}

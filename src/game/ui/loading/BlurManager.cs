using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Ui;

/// <summary>
/// Blurs the scene and keeps clicks from it while something asks for the player's whole attention; the last request decides.
/// What is to stay sharp stands on the layer <c>LayerHelper.NON_BLUR</c>.
/// </summary>
public sealed class BlurManager
{
    public bool IsOn { get; private set; }

    /// <summary>Whether the screen is as blurred or as sharp as it was last asked to be.</summary>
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

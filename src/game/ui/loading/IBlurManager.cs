namespace Zorvanta.Game.Ui;

/// <summary>
/// Blurs the scene and keeps clicks from it while something asks for the player's whole attention. What is to stay sharp
/// stands on the layer <c>LayerHelper.NON_BLUR</c>.
/// </summary>
public interface IBlurManager
{
    void BlurOn();

    void BlurOff();
}

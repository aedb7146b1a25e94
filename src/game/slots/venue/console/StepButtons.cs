using Zorvanta.Engine.Display;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>Two buttons that decrease and increase a number within its limits.</summary>
public sealed class StepButtons(Action<int> change)
{
    const float Size = 36, Gap = 6;

    readonly DisplayObject less = Buttons.Icon(Icons.Minus, () => change(-1), Size);
    readonly DisplayObject more = Buttons.Icon(Icons.Plus, () => change(1), Size);

    /// <summary>Places the buttons on both sides of the number, at the height of its digits.</summary>
    public DisplayObject Beside(DisplayObject number, float width)
    {
        float x = (width + Size) / 2 + Gap;
        return new DisplayObject("Steps").With(less.At(-x, 0), number, more.At(x, 0));
    }

    public void Show(int value, int least, int most)
    {
        less.SetEnabled(value > least);
        more.SetEnabled(value < most);
    }
}

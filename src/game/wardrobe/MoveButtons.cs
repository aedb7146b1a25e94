using Zorvanta.Contract.Avatars;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Wardrobe;

/// <summary>Arrows that move a piece up and down. Pieces that come in pairs can also be moved apart and together.</summary>
public sealed class MoveButtons : Component
{
    const float Size = 44, Step = Size + 2;

    readonly DisplayObject apart = new("Apart");

    /// <param name="move">Called with the steps outwards and upwards.</param>
    public static DisplayObject Create(Action<int, int> move)
    {
        var buttons = new MoveButtons();
        buttons.apart.With(
            Arrow(Icons.Together, () => move(-1, 0)).At(-Step / 2, 0), Arrow(Icons.Apart, () => move(1, 0)).At(Step / 2, 0));
        return new DisplayObject("Move") { Components = { buttons } }.With(
            Arrow(Icons.Up, () => move(0, 1)).At(0, Step), buttons.apart, Arrow(Icons.Down, () => move(0, -1)).At(0, -Step));
    }

    public void Show(AvatarOffset offset)
    {
        Object.IsActive = offset != AvatarOffset.None;
        apart.IsActive = offset == AvatarOffset.Total;
    }

    static DisplayObject Arrow(string icon, Action clicked) => Buttons.Icon(icon, clicked, Size);
}

/*
 * Lists a button's four states; Normal is the default value, 0.
 */
namespace Zorvanta.Game.Ui;

public enum ButtonState
{
    Normal,
    Hover,
    Pressed,
    Disabled,
}

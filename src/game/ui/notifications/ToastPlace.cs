using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>
/// In a scene that has something to read at its top edge: the height below which toasts hang while no panel is open.
/// </summary>
public sealed class ToastPlace(float top = 0) : Component
{
    public float Top { get; set; } = top;
}

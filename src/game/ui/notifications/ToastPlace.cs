using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>For scenes with text at their top edge: the height below which toasts appear while no panel is open.</summary>
public sealed class ToastPlace(float top = 0) : Component
{
    public float Top { get; set; } = top;
}

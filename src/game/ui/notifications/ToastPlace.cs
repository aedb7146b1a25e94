using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>
/// In a scene that has something to read or to hold at its foot: where toasts stand instead, while no panel is open.
/// </summary>
public sealed class ToastPlace(float? bottom = null) : Component
{
    /// <summary>None is the foot of the screen.</summary>
    public float? Bottom { get; set; } = bottom;
}

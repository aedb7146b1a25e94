using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>In a scene that has something to read at its foot: where toasts stand instead.</summary>
public sealed class ToastPlace(float bottom) : Component
{
    public float Bottom => bottom;
}

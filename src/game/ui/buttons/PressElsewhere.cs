using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>
/// Notifies a small menu when the player presses outside it and its button. The press still has its effect there.
/// </summary>
public sealed class PressElsewhere(Action happened) : Component, IFrameUpdated
{
    bool wasDown;

    void IFrameUpdated.OnFrame(float seconds)
    {
        bool isDown = Stage.Input.IsPointerDown, isNew = isDown && !wasDown;
        wasDown = isDown;
        if (isNew && Stage.Input.Hovered?.Object.Ancestors().Contains(Object) != true) happened();
    }
}

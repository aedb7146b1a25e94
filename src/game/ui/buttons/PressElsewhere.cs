using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>
/// Tells a small menu that the player has pressed beside it and its button. The press still does what it does there.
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

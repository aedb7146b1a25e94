using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Kernel;

/// <summary>Rotates the object continuously, once in eight seconds.</summary>
public sealed class RotationEffect : Component, IFrameUpdated
{
    const float DegreesPerSecond = 360 / 8f;

    void IFrameUpdated.OnFrame(float seconds) => Object.Rotation = (Object.Rotation + DegreesPerSecond * seconds) % 360;
}

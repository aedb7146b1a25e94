using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Slots;

/// <summary>Shrinks an object if the window is too narrow for it.</summary>
sealed class FitWidth(float width) : Component, IFrameUpdated
{
    void IFrameUpdated.OnFrame(float seconds) => Object.Scale = Math.Min(1, Stage.Screen.UnitWidth / width);
}

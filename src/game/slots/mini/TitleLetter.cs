using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Slots;

/// <summary>A letter of the machine's name, with its lamp on or off.</summary>
public sealed class TitleLetter(DisplayObject dark, DisplayObject lit) : Component
{
    public void Light(bool isLit) => (lit.IsActive, dark.IsActive) = (isLit, !isLit);
}

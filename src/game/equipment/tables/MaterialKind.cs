namespace Zorvanta.Game.Equipment;

/// <summary>The kinds of surfaces. Each has its own pattern in <see cref="Material"/>.</summary>
public enum MaterialKind
{
    Lacquer,
    Wood,
    Planks,
    Marble,
    Concrete,
    Basalt,
    Ice,
    Night,
    Fabric,
    Wallpaper,
    Tiles,
}

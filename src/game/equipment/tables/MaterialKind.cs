namespace Zorvanta.Game.Equipment;

/// <summary>What a surface is made of; each kind has its own pattern in <see cref="Material"/>.</summary>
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

using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Slots;

/// <summary>The pictures that all slot venues share.</summary>
static class SlotsPictures
{
    public const string Atlas = "slots-home";

    public const string ClosedChest = "chest-closed", OpenChest = "chest-open";

    /// <summary>The picture of a tournament result: a cup for the first three places, a diploma for the others.</summary>
    public static string Cup(int position) => position is >= 1 and <= 3 ? $"cup-{position}" : "diploma";

    public static Sprite Create(string name, float size) => new(Atlas, name) { Width = size, Height = size };
}

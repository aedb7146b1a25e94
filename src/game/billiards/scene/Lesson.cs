namespace Zorvanta.Game.Billiards;

/// <summary>What the player has learned since the program started.</summary>
public sealed class Lesson
{
    /// <summary>A first shot was played: whoever plays again needs no hint for it.</summary>
    public bool IsShootingKnown { get; set; }
}

namespace Zorvanta.Game.Billiards;

/// <summary>How well a computer opponent plays.</summary>
public enum Difficulty
{
    easy,
    medium,
    hard,
}

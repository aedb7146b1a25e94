using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Billiards;

/// <summary>What the player has done himself at a table, at this device: nobody has to tell him any more.</summary>
public sealed class Lesson(LocalStoreDriver store)
{
    public const string Shot = "shot", Spin = "spin", BallInHand = "hand";

    const string Key = "learned";

    readonly HashSet<string> learned = [.. store.Get(Key).Split(' ', StringSplitOptions.RemoveEmptyEntries)];

    /// <param name="skill">One of those above, or the name of a <see cref="GameGoal"/>.</param>
    public bool Knows(string skill) => learned.Contains(skill);

    public void Learn(string skill)
    {
        if (learned.Add(skill)) store.Persist(Key, string.Join(' ', learned));
    }
}

using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Billiards;

/// <summary>The skills that the player has already used on this computer. They need no more tips.</summary>
public sealed class Lesson(LocalStoreDriver store)
{
    public const string Shot = "shot", Spin = "spin", BallInHand = "hand";

    const string Key = "learned";

    readonly HashSet<string> learned = [.. store.Get(Key).Split(' ', StringSplitOptions.RemoveEmptyEntries)];

    /// <param name="skill">One of the constants above, or the name of a <see cref="GameGoal"/>.</param>
    public bool Knows(string skill) => learned.Contains(skill);

    public void Learn(string skill)
    {
        if (learned.Add(skill)) store.Persist(Key, string.Join(' ', learned));
    }
}

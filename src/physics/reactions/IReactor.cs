namespace Zorvanta.Physics;

/// <summary>Changes a ball that meets a <typeparamref name="T"/>, and the other body if it can move.</summary>
public interface IReactor<in T>
{
    void ApplyReaction(IBall ball, T reactor);
}

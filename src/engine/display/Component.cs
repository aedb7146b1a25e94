namespace Zorvanta.Engine.Display;

/// <summary>
/// Gives a display object its appearance or behaviour. To run code in every frame, a component implements <see cref="IStarted"/>,
/// <see cref="IFrameUpdated"/>, <see cref="ILateUpdated"/> or <see cref="IFixedStepped"/>.
/// </summary>
public abstract class Component
{
    DisplayObject? owner;
    bool hasEntered;

    /// <summary>The display object to which the component belongs.</summary>
    public DisplayObject Object => owner ?? throw new InvalidOperationException($"{GetType().Name} is on no display object.");

    public Stage Stage => Object.Stage ?? throw new InvalidOperationException($"{GetType().Name} on {Object} is on no stage.");

    public bool IsDestroyed { get; private set; }

    /// <summary>Whether <see cref="IStarted.OnStart"/> has yet to run. Until then the component gets no updates.</summary>
    internal bool IsAwaitingStart { get; set; }

    /// <summary>Whether the object and all its ancestors are active.</summary>
    public bool IsShown => owner is { IsDestroyed: false, IsActiveInTree: true };

    public static implicit operator DisplayObject?(Component? component) => component?.owner;

    /// <summary>
    /// Runs when the object is added to a stage, shown or not. Everything below the object has been added before.
    /// </summary>
    protected virtual void OnCreated() { }

    protected virtual void OnDestroyed() { }

    internal void Join(DisplayObject newOwner)
    {
        if (owner != null) throw new InvalidOperationException($"{GetType().Name} is on {owner} already.");
        owner = newOwner;
    }

    internal void Enter(Stage stage)
    {
        if (hasEntered || IsDestroyed) return;
        hasEntered = true;
        stage.Register(this);
        // An error before the first frame means that the game can't start, so it is thrown. Later errors are only reported.
        if (stage.Frame == 0) OnCreated();
        else stage.Guard(OnCreated);
    }

    internal void End()
    {
        if (IsDestroyed) return;
        IsDestroyed = true;
        if (hasEntered) Stage.Guard(OnDestroyed);
    }
}

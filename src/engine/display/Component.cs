namespace Zorvanta.Engine.Display;

/// <summary>
/// Looks or behaviour of a display object. A component that wants to run with the frames implements <see cref="IStarted"/>,
/// <see cref="IFrameUpdated"/>, <see cref="ILateUpdated"/> or <see cref="IFixedStepped"/>.
/// </summary>
public abstract class Component
{
    DisplayObject? owner;
    bool hasEntered;

    /// <summary>The display object that carries the component.</summary>
    public DisplayObject Object => owner ?? throw new InvalidOperationException($"{GetType().Name} is on no display object.");

    public Stage Stage => Object.Stage ?? throw new InvalidOperationException($"{GetType().Name} on {Object} is on no stage.");

    public bool IsDestroyed { get; private set; }

    /// <summary>Until <see cref="IStarted.OnStart"/> has run, nothing else runs.</summary>
    internal bool IsAwaitingStart { get; set; }

    /// <summary>Whether the object and all above it are active.</summary>
    public bool IsShown => owner is { IsDestroyed: false, IsActiveInTree: true };

    public static implicit operator DisplayObject?(Component? component) => component?.owner;

    /// <summary>The object came into a stage's tree, shown or not; everything below it is there already.</summary>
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
        // An error before the first frame means that the game can't start, and goes to the program; later the game goes on.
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

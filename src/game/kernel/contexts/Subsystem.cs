using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Kernel;

/// <summary>
/// What one folder of the game brings to the whole: its services, what they answer, its
/// scenes and panels. <see cref="ZorvantaGame"/> lists them all.
/// </summary>
public abstract class Subsystem
{
    /// <summary>Registers the layouts of scenes by name and of panels by resource path.</summary>
    public virtual void LoadLayouts(Stage stage) { }

    /// <summary>Builds the objects that outlive the scenes.</summary>
    public virtual void AddLastingObjects(DisplayObject core) { }

    /// <summary>Binds what the game's root context offers to all others.</summary>
    public virtual void LoadServices(Context context) { }

    /// <summary>Binds commands and services to what they answer: signals of others, and the server's messages.</summary>
    public virtual void LoadCommands(Context context) { }

    /// <summary>All services are bound: here start those that must listen from the beginning.</summary>
    public virtual void Start(Injector services) { }

    /// <summary>The game ends, with the program or for another game kind.</summary>
    public virtual void End(Injector services) { }
}

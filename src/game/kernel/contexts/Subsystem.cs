using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Kernel;

/// <summary>
/// One folder of the game, with its services, commands, scenes and panels. <see cref="ZorvantaGame"/> lists all subsystems.
/// </summary>
public abstract class Subsystem
{
    /// <summary>Registers the layouts of scenes by name and of panels by resource path.</summary>
    public virtual void LoadLayouts(Stage stage) { }

    /// <summary>Builds the objects that outlive the scenes.</summary>
    public virtual void AddLastingObjects(DisplayObject core) { }

    /// <summary>Registers the services in the game's root context, from which all other contexts get them.</summary>
    public virtual void LoadServices(Context context) { }

    /// <summary>Binds commands and services to the signals and server messages that they respond to.</summary>
    public virtual void LoadCommands(Context context) { }

    /// <summary>Runs after all services are registered, and starts those that must listen from the beginning.</summary>
    public virtual void Start(Injector services) { }

    /// <summary>Runs when the game ends, either with the program or to switch to another game kind.</summary>
    public virtual void End(Injector services) { }
}

using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Match;

namespace Zorvanta.Game.Kernel;

/// <summary>Makes the game's kinds of action known to the matches.</summary>
public sealed class CoreStartCommand : RawCommand
{
    [Inject] public ApplicationConfiguration AppConfig { get; set; } = null!;
    [Inject] public IActionResolver ActionResolver { get; set; } = null!;

    public override void Run()
    {
        foreach (var action in AppConfig.Actions) ActionResolver.RegisterAction((IAction)Activator.CreateInstance(action)!);
    }
}

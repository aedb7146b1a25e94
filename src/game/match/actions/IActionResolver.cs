using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>Makes actions of received key-value objects, by their type code.</summary>
public interface IActionResolver
{
    /// <summary>Registers an action's class by one instance of it.</summary>
    void RegisterAction(IAction newAction);

    /// <summary>None when no class is registered for the object's type code.</summary>
    IAction? Resolve(SfsObject sfsObject);

    string ExtractActionType(SfsObject sfsObject);
}

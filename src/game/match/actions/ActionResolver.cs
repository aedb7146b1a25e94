using Zorvanta.Contract.Match;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>Creates actions from received key-value objects, by their type code.</summary>
public sealed class ActionResolver(ISfsSerializer sfsSerializer)
{
    readonly Dictionary<string, Type> actions = [];

    /// <summary>Registers an action's class by one instance of it.</summary>
    public void RegisterAction(ActionBase newAction)
    {
        if (!actions.TryAdd(newAction.Type, newAction.GetType()))
            throw new InvalidOperationException("[ActionResolver] Error, there are two IActions with same Type");
    }

    /// <summary>Returns null when no class is registered for the object's type code.</summary>
    public ActionBase? Resolve(SfsObject sfsObject) =>
        actions.TryGetValue(ExtractActionType(sfsObject), out var type)
            ? sfsSerializer.Deserialize((ActionBase)Activator.CreateInstance(type)!, sfsObject)
            : null;

    static string ExtractActionType(SfsObject sfsObject) => sfsObject.Get<string>("T");
}

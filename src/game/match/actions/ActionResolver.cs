using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

public sealed class ActionResolver(ISfsSerializer sfsSerializer) : IActionResolver
{
    readonly Dictionary<string, Type> actions = [];

    public void RegisterAction(IAction newAction)
    {
        if (!actions.TryAdd(newAction.Type, newAction.GetType()))
            throw new InvalidOperationException("[ActionResolver] Error, there are two IActions with same Type");
    }

    public IAction? Resolve(SfsObject sfsObject) =>
        actions.TryGetValue(ExtractActionType(sfsObject), out var type)
            ? sfsSerializer.Deserialize((IAction)Activator.CreateInstance(type)!, sfsObject)
            : null;

    public string ExtractActionType(SfsObject sfsObject) => sfsObject.Get<string>("T");
}

using Zorvanta.Contract.Match;

namespace Zorvanta.Game.Match;

/// <summary>Stands in the buffer for an action that was played before this device came back to the match.</summary>
public sealed class EmptyAction : ActionBase
{
    public EmptyAction() => Type = "EMPTY_ACTION";
}

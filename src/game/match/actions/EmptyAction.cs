using Zorvanta.Contract.Match;

namespace Zorvanta.Game.Match;

/// <summary>A placeholder in the buffer for an action that was played before this client reconnected to the match.</summary>
public sealed class EmptyAction : ActionBase
{
    public EmptyAction() => Type = "EMPTY_ACTION";
}

namespace Zorvanta.Contract.Match;

/// <summary>
/// Reports to the other players of a match that the sender's friendships have changed. It isn't part of the match's history.
/// </summary>
public sealed class MatchRelationshipUpdated : ActionBase
{
    public const string Code = "__MRU__";

    public MatchRelationshipUpdated() => Type = Code;
}

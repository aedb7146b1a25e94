namespace Zorvanta.Contract.Match;

/// <summary>Tells the others at the table that the sender's friendships have changed; it never enters the match.</summary>
public sealed class MatchRelationshipUpdated : ActionBase
{
    public const string Code = "__MRU__";

    public MatchRelationshipUpdated() => Type = Code;
}

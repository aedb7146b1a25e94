namespace Zorvanta.Game.Match;

/// <summary>A finished match and its result.</summary>
public sealed record MatchFinishInfo(IMatchResult MatchResult, IMatch Match);

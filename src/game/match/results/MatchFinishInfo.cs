namespace Zorvanta.Game.Match;

/// <summary>A finished match and its result.</summary>
public sealed record MatchFinishInfo(MatchResult MatchResult, AbstractMatch Match);

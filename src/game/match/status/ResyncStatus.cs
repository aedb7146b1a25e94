using Zorvanta.Contract.Match;

namespace Zorvanta.Game.Match;

/// <summary>An action and the match just before it: enough for another device to go on from there.</summary>
public sealed record ResyncStatus(MatchStatusBase matchStatus, ActionBase action);

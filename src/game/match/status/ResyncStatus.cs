using Zorvanta.Contract.Match;

namespace Zorvanta.Game.Match;

/// <summary>An action and the state of the match just before it. Another client can continue the match from these.</summary>
public sealed record ResyncStatus(MatchStatusBase matchStatus, ActionBase action);

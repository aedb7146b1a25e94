using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

/// <summary>An online match that the player is still setting up, before there is an opponent.</summary>
public sealed class PreOnlineMatch() : AbstractMatch(new OnlineMode(), venue: null);

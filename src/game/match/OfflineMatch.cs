using Zorvanta.Contract.Match;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

/// <summary>A match that is played on this computer alone.</summary>
public sealed class OfflineMatch() : AbstractMatch(new OfflineMode(), new OfflineVenue());

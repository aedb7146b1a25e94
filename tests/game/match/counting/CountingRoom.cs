using Zorvanta.Contract.Match;
using Zorvanta.Game.Match;

namespace Zorvanta.Game.Tests.Match;

/// <summary>An online match of the counting game.</summary>
sealed class CountingRoom(params string[] npcs)
    : MatchRoom<Device>(TuristVenue.NAME, CountingConfiguration.Mode, new BeginAction { startUsername = "ann" }, npcs)
{
    protected override Device CreateDevice(string username, IMatchServer server) => new(username, server);
}

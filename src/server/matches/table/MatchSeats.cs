using Zorvanta.Protocol;
using Zorvanta.Server.Rooms;

namespace Zorvanta.Server.Matches;

/// <summary>Who plays at a table, and who of them is there.</summary>
sealed class MatchSeats(Room room, IReadOnlyList<MatchSeat> all)
{
    public Room Room => room;

    public IReadOnlyList<MatchSeat> All => all;

    public MatchSeat Of(Session session) => all.First(seat => seat.Account == session.Account!.Id);

    public MatchSeat Opposite(MatchSeat seat) => all.First(other => other != seat);

    /// <summary>The connection of a person who is at the table now.</summary>
    public Session? SessionOf(MatchSeat seat) => room.Sessions.FirstOrDefault(session => session.Account!.Id == seat.Account);

    public void Tell(string command) => room.Send(Message.Response(command, [], room.Id));
}

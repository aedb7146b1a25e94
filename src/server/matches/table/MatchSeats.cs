using Zorvanta.Protocol;
using Zorvanta.Server.Rooms;

namespace Zorvanta.Server.Matches;

/// <summary>The seats of a match, and the sessions of the players who are connected.</summary>
sealed class MatchSeats(Room room, IReadOnlyList<MatchSeat> all)
{
    public Room Room => room;

    public IReadOnlyList<MatchSeat> All => all;

    public MatchSeat Of(Session session) => all.First(seat => seat.Account == session.Account!.Id);

    public MatchSeat Opposite(MatchSeat seat) => all.First(other => other != seat);

    /// <summary>The session of a player who is connected to the match now; null for house players.</summary>
    public Session? SessionOf(MatchSeat seat) => room.Sessions.FirstOrDefault(session => session.Account!.Id == seat.Account);

    public void Tell(string command) => room.Send(Message.Response(command, [], room.Id));
}

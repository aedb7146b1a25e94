using Zorvanta.Contract;
using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Match;
using Zorvanta.Contract.Players;
using Zorvanta.Protocol;
using Zorvanta.Server.Players;
using Zorvanta.Server.Rooms;

namespace Zorvanta.Server.Matches;

/// <summary>
/// Creates the rooms of the matches, describes each match in its room's variables, and lets players join and leave.
/// </summary>
sealed class MatchRooms(RoomList rooms, PlayerRecords players)
{
    static readonly Serializer Json = new();

    public Room Create(MatchDto match, IReadOnlyList<MatchSeat> seats)
    {
        var room = rooms.Create($"match {match.id}", seats.Count);
        room.SetVariables(Describe(match, seats));
        // House players must be in the room first: clients take everybody who joins later for a person.
        foreach (var seat in seats.Where(seat => seat.IsHouse)) room.Seat(new(-room.Id, seat.Name));
        return room;
    }

    public void Enter(Session session, RunningMatch match)
    {
        if (match.SeatOf(session).HasDailyPoints)
        {
            session.Respond(ExtensionRequestTypes.MAX_DAILY_POINTS_REACHED, new MaxDailyPointsReachedResponse
            {
                Username = session.Account!.Name,
                ZoneAlias = match.Zone,
                VenueName = match.Venue.Name,
            });
        }
        rooms.Join(session, match.Room, match.SeatOf(session).Name);
        session.Status = PlayerStatusDto.ONLINE_MATCH;
    }

    public void Leave(Session session)
    {
        rooms.Leave(session);
        session.Status = PlayerStatusDto.IDLE;
    }

    public void Close(Room room)
    {
        foreach (var session in room.Sessions.ToArray()) Leave(session);
        rooms.Close(room);
    }

    SfsObject Describe(MatchDto match, IReadOnlyList<MatchSeat> seats)
    {
        SfsArray housePlayers = [.. seats.Where(seat => seat.IsHouse).Select(seat => (SfsValue)seat.Name)];
        var variables = new SfsObject
        {
            [RoomVariables.MATCH_ID] = match.id,
            [RoomVariables.VENUE] = match.venue.name,
            [RoomVariables.GAME_MODE_PREFIX + "1"] = match.matchConfig.modes[1].name,
            [RoomVariables.PLAYERS_MODE] = match.matchConfig.modes[0].name,
            [RoomVariables.NFC_PLAYER_NAMES_PREFIX] = housePlayers,
        };
        foreach (var (place, player) in players.Find([.. seats.Select(seat => seat.Account)]).Index())
        {
            // House players have no session, from which the status would come.
            player.playerStatus.status = PlayerStatusDto.ONLINE_MATCH;
            variables[$"{RoomVariables.PLAYER_AS_SFSOBJECT_PREFIX}{place}"] = SfsObject.FromJson(Json.Serialize(player));
            variables[RoomVariables.INITIAL_STATUS_SENT + player.username] = false;
        }
        return variables;
    }
}

using Microsoft.Extensions.Logging;
using Zorvanta.Contract;
using Zorvanta.Contract.Players;
using Zorvanta.Protocol;
using Zorvanta.Server.Rooms;

namespace Zorvanta.Server;

/// <summary>
/// The handlers of the features for clients' commands, by code: those for the zone and those for the sender's room.
/// </summary>
public sealed class Requests(ILogger log)
{
    /// <summary>Commands that only show that the client is alive.</summary>
    static readonly HashSet<string> SignsOfLife =
    [
        ExtensionRequestTypes.PLAYER_ENTER_BACKGROUND,
        ExtensionRequestTypes.PLAYER_EXIT_BACKGROUND,
        ExtensionRequestTypes.RESPONSE_CONNECTION_STATUS,
    ];

    /// <summary>
    /// Limits what requests can contain. The longest texts are a player's own data, such as the avatar; some of them are stored
    /// forever.
    /// </summary>
    static readonly SfsSerializer Serializer = new() { LongestList = ObjectInfoRequest.MostIds, LongestText = 4096 };

    readonly Dictionary<string, Action<Session, SfsObject>> zone = [];
    readonly Dictionary<string, Action<Session, SfsObject>> room = [];

    public void OnZone(string command, Action<Session, SfsObject> handle) => zone.Add(command, handle);

    public void OnZone<T>(string command, Action<Session, T> handle) where T : class, new() =>
        OnZone(command, (session, body) => handle(session, Serializer.Deserialize(new T(), body)));

    /// <summary>Adds a handler that is only called for sessions in a room.</summary>
    public void OnRoom(string command, Action<Session, Room, SfsObject> handle) =>
        room.Add(command, (session, body) => handle(session, session.Room!, body));

    public void OnRoom<T>(string command, Action<Session, Room, T> handle) where T : class, new() =>
        OnRoom(command, (session, room, body) => handle(session, room, Serializer.Deserialize(new T(), body)));

    /// <summary>Calls the handler of a command. Unknown ones are ignored, so that newer clients can use older servers.</summary>
    internal void Handle(Session session, SfsObject request)
    {
        string command = request.Get<string>("c");
        int roomId = request.Get<int>("r");
        bool isForRoom = roomId >= 0;
        // The user has left the room while the request was on its way.
        if (isForRoom && session.Room?.Id != roomId) return;
        if (!(isForRoom ? room : zone).TryGetValue(command, out var handle))
        {
            if (!SignsOfLife.Contains(command))
                log.LogInformation("{User} asks for \"{Command}\", which no feature of this server answers", session, command);
        }
        else if (!session.IsGuest || !ExtensionRequestTypes.NeedAccount.Contains(command))
        {
            handle(session, request.Get<SfsObject>("p"));
        }
    }
}

/*
 * Turns the events of an SfsClient into plain text that tests can wait for and compare. The
 * constructor subscribes to the client, and the handlers append lines to Heard in the order of
 * arrival, while a login result goes to Answer instead. Tests compare these lines literally, for
 * example "joined meeting", so new wording here breaks them.
 */
using Zorvanta.Contract.Account;
using Zorvanta.Protocol;

namespace Zorvanta.Server.Tests;

/// <summary>A client that records what it receives.</summary>
sealed class Guest
{
    static readonly Encripter Encripter = new();

    public Guest(SfsClient client)
    {
        Client = client;
        client.LoggedIn += data => Answer = new Serializer().Deserialize<LoginResult>(data.Get<string>(LoginResult.Key));
        client.LoginRefused += reason => Heard.Add($"refused: {reason}");
        client.LoggedOut += () => Heard.Add("logged out");
        client.ConnectionLost += reason => Heard.Add($"lost: {reason}");
        client.RoomJoined += room => Heard.Add($"joined {room.Name}");
        client.UserEntered += (room, user) => Heard.Add($"{user.Name} entered {room.Name}");
        client.UserLeft += (room, user) => Heard.Add($"{user.Name} left {room.Name}");
        client.ObjectReceived += (user, message) => Heard.Add($"{user.Name}: {message.ToJson()}");
        client.ExtensionResponse += (command, body) => Heard.Add($"{command} {body.ToJson()}");
        client.LagMeasured += lag => Heard.Add($"lag {lag}");
    }

    public SfsClient Client { get; }

    /// <summary>
    /// Can be set from outside so that a test can put it back to null and then wait for the answer
    /// to the next login.
    /// </summary>
    public LoginResult? Answer { get; set; }

    public List<string> Heard { get; } = [];

    /// <summary>If set, the client reads only now and then, as over a bad connection.</summary>
    public Random? Lag { get; set; }

    /// <summary>
    /// Throws before a login and after a logout, when MySelf is null.
    /// </summary>
    public string Name => Client.MySelf!.Name;

    public void Login(string name, string password, string token, string version = "4.0.0") => Client.Login(name, password, new()
    {
        ["password"] = Encripter.Encode(password),
        ["sessiontoken"] = Encripter.Encode(token),
        ["device"] = "androidPhone",
        ["clientversion"] = Encripter.Encode(version),
    });
}

/*
 * Runs rooms on a server and clients that share one process and act only when the table gives them
 * a turn. Each test logs guests in, puts them into rooms and compares what the clients noted in
 * Heard with what the server holds. Whatever is sent needs turns to arrive, so a test waits with
 * table.Until before it asserts.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Server.Tests;

public sealed class RoomTest : IDisposable
{
    readonly Table table = new();

    public void Dispose() => table.Dispose();

    [Fact]
    public void PlayersMeetSpeakAndLeave()
    {
        var room = table.Server.Rooms.Create("m1", capacity: 3);
        room.SetVariables(new() { ["b"] = 0, ["v"] = "Passport", ["nsfs0"] = new SfsObject { ["username"] = "x" } });
        room.Seat(new(1000, "Robot"));
        var (anna, ben, carl) = (table.Login(), table.Login(), table.Login());
        foreach (var guest in new[] { anna, ben, carl }) Join(guest, room);

        Assert.Equal("Passport", anna.Client.JoinedRooms[0].Variables.Get<string>("v"));
        Assert.Equal(["Robot", anna.Name, ben.Name, carl.Name], carl.Client.JoinedRooms[0].Users.Select(user => user.Name));

        string carlsName = carl.Name;
        anna.Client.SendObject(new() { ["x"] = 127.0 });
        ben.Client.SetUserVariable("D", "green");
        carl.Client.Disconnect();
        table.Until(() => anna.Heard.Contains($"{carlsName} left m1"));

        // Guests hear only of those who come after them: Anna of two, Ben of one. Anna's object
        // reaches Ben but doesn't come back to her.
        Assert.Equal(["joined m1", $"{ben.Name} entered m1", $"{carlsName} entered m1", $"{carlsName} left m1"], anna.Heard);
        Assert.Equal(
            ["joined m1", $"{carlsName} entered m1", $"{anna.Name}: {{\"x\":127.0}}", $"{carlsName} left m1"], ben.Heard);
        Assert.Equal("green", anna.Client.JoinedRooms[0].FindUser(ben.Name)!.Variables.Get<string>("D"));
        // Robot, Anna and Ben remain. Before Carl left there were four users, although the
        // capacity is 3.
        Assert.Equal(3, room.Users.Count);
    }

    [Fact]
    public void NextRoomReplacesTheFirst()
    {
        var guest = table.Login();
        Join(guest, table.Server.Rooms.Create("m1", 2));
        Join(guest, table.Server.Rooms.Create("m2", 2));

        Assert.Equal("m2", Assert.Single(guest.Client.JoinedRooms).Name);
    }

    [Fact]
    public void ClientsCanJoinOnlyOpenRoomsByThemselves()
    {
        // The test keeps the connection itself, so that it can write packets past the client.
        var connection = table.Server.Connect();
        var stranger = table.Connect(Task.FromResult(connection));
        table.Login(stranger);
        var match = table.Server.Rooms.Create("match 1", capacity: 2);
        var open = table.Server.Rooms.Create("open", capacity: 2, isOpen: true);
        // The request that succeeds goes last, so its answer shows that the two for the closed
        // room had their turn.
        foreach (var wish in (SfsObject[])[new() { ["i"] = match.Id }, new() { ["n"] = match.Name }, new() { ["i"] = open.Id }])
            connection.Send(Packet.Write(Message.System(SystemAction.JoinRoom, wish)));

        table.Until(() => stranger.Heard.Count > 0);
        Assert.Equal(["joined open"], stranger.Heard);
        Assert.Empty(match.Users);
    }

    /// <summary>
    /// Joins from the server's side, which works for closed rooms too. Single throws unless exactly
    /// one session has the guest's name.
    /// </summary>
    void Join(Guest guest, Rooms.Room room)
    {
        table.Server.Rooms.Join(table.Server.Sessions.Single(session => session.User?.Name == guest.Name), room);
        table.Until(() => guest.Heard.Contains($"joined {room.Name}"));
    }
}

/*
 * Sends damaged conversations to the server and to the client, and checks that neither fails with
 * an unexpected exception nor holds on to much memory. ToServer and ToClient are conversations in
 * their proper order; Packets turns one into bytes and damages it one to three times. The random
 * numbers start from a fixed seed, so each run draws the same ones. A well-behaved friend stays
 * connected to the server during its test to show that others are still served.
 */
using System.IO.Compression;
using System.Runtime.InteropServices;
using Zorvanta.Headless;
using Zorvanta.Protocol;

namespace Zorvanta.Server.Tests;

/// <summary>
/// Whatever arrives, client and server keep running and use limited memory, and the server goes on serving others.
/// </summary>
public sealed class FuzzTest
{
    const int Seed = 20260101;
    const int Rounds = 1000;
    /// <summary>
    /// Compared after a full collection, so it limits the memory still held at the end, not the
    /// peak.
    /// </summary>
    const long MostMemory = 100_000_000;

    static readonly Message[] ToServer =
    [
        Message.System(SystemAction.Handshake, new() { ["api"] = "1", ["cl"] = "x" }),
        Message.System(
            SystemAction.Login, new() { ["zn"] = "car", ["un"] = "", ["pw"] = "", ["p"] = new SfsObject { ["password"] = "" } }),
        Message.System(SystemAction.UserVariables, new() { ["vl"] = SfsVariables.OfUser(new() { ["D"] = "green" }) }),
        Message.System(SystemAction.JoinRoom, new() { ["n"] = "open" }),
        Message.System(
            SystemAction.Talk, new() { ["t"] = (byte)4, ["r"] = 1, ["p"] = new SfsObject { ["x"] = 1.5 }, ["rc"] = new[] { 1 } }),
        Message.System(SystemAction.LeaveRoom),
        Message.System(SystemAction.Lag),
        Message.System(SystemAction.Logout),
        Message.Request("Dtr", []),
        Message.Request("Z", [], room: 1),
    ];

    /// <summary>
    /// The numbers fit together: the client is user 1 in room 1, and user 2 enters, talks and
    /// leaves. Without damage, later messages therefore refer to things the client knows.
    /// </summary>
    static readonly Message[] ToClient =
    [
        Message.System(SystemAction.Handshake, new() { ["tk"] = "x", ["ct"] = 100, ["ms"] = 500_000 }),
        Message.System(SystemAction.Login, new()
        {
            ["un"] = "x",
            ["id"] = 1,
            ["pi"] = (short)0,
            ["p"] = new SfsObject { ["LOGIN_RESULT"] = "{}" },
        }),
        Message.System(SystemAction.JoinRoom, new()
        {
            ["r"] = new SfsRoom(1, "m", 2).ToArray(),
            ["ul"] = new SfsArray { new SfsUser(1, "x").ToArray(1) },
        }),
        Message.System(SystemAction.UserEntered, new() { ["r"] = 1, ["u"] = new SfsUser(2, "y").ToArray(2) }),
        Message.System(SystemAction.RoomVariables, new() { ["r"] = 1, ["vl"] = SfsVariables.OfRoom(new() { ["b"] = 2 }) }),
        Message.System(SystemAction.Talk, new() { ["t"] = (byte)4, ["r"] = 1, ["u"] = 2, ["p"] = new SfsObject() }),
        Message.System(SystemAction.UserGone, new() { ["u"] = 2 }),
        Message.System(SystemAction.Lag),
        Message.Response("Dtx", new() { ["A"] = "x" }),
        Message.System(SystemAction.Closing, new() { ["dr"] = (byte)1 }),
    ];

    /// <summary>Small on the wire, 20 MB when unpacked.</summary>
    static readonly byte[] Bomb = CreateBomb();

    [Fact]
    public void TheServerSurvivesAnyClient()
    {
        var random = new Random(Seed);
        var log = new ErrorLog();
        using var table = new Table(log: log);
        // This is the room that the conversation asks to join, with as many places as there are
        // rounds.
        table.Server.Rooms.Create("open", 1000, isOpen: true);
        var friend = table.Login();

        for (int round = 0; round < Rounds; round++)
        {
            using var connection = table.Server.Connect();
            foreach (byte[] packet in Packets(random, ToServer)) connection.Send(packet);
            table.Turn();
            if (round % 100 == 0)
            {
                // Emptied first, so that what is waited for below arrived after this round's
                // damage.
                friend.Heard.Clear();
                friend.Client.Request("Dtr", []);
                table.Until(() => friend.Heard.Count > 0);
            }
        }
        // The last connection was closed after the last turn in the loop, and the server needs
        // another to notice before the sessions are counted.
        table.Turn();

        Assert.Empty(log.Errors);
        // A thousand bad connections must not fill the log with a thousand lines.
        Assert.Single(log.Warnings);
        // The one session left is the friend's; those of the bad connections must have ended.
        Assert.Single(table.Server.Sessions);
        Assert.True(GC.GetTotalMemory(forceFullCollection: true) < MostMemory);
    }

    [Fact]
    public void TheClientSurvivesAnyServer()
    {
        var random = new Random(Seed);
        for (int round = 0; round < Rounds; round++)
        {
            var (here, there) = PipeConnection.CreatePair();
            using var client = new SfsClient(TimeProvider.System);
            client.Connect(Task.FromResult<IConnection>(here), "car");
            foreach (byte[] packet in Packets(random, ToClient)) there.Send(packet);
            // Closing the sending end after its last packet gives the client an end to reach,
            // after which it must count as disconnected.
            there.Dispose();
            while (ProcessNext(client)) { }
            Assert.False(client.IsConnected);
        }
        Assert.True(GC.GetTotalMemory(forceFullCollection: true) < MostMemory);
    }

    static bool ProcessNext(SfsClient client)
    {
        try
        {
            return client.ProcessNext();
        }
        catch (SfsException)
        {
            // An SfsException is the client's proper refusal of a bad packet, so reading goes on
            // with the next one. Any other exception reaches the test and fails it.
            return true;
        }
    }

    /// <summary>A valid conversation with some of its packets broken, cut, repeated, bloated or out of order.</summary>
    static IEnumerable<byte[]> Packets(Random random, Message[] conversation)
    {
        var packets = conversation.Select(message => Packet.Write(message, random.Next(200))).ToList();
        for (int damage = random.Next(1, 4); damage > 0; damage--)
        {
            int index = random.Next(packets.Count);
            // Works on a clone because arrays are shared: a repeated packet stands in two places
            // of the list, and the bomb is used in all rounds. Changing the bomb in place would
            // spoil it for later ones.
            byte[] packet = (byte[])packets[index].Clone();
            switch (random.Next(7))
            {
                case 0: packet[random.Next(packet.Length)] = (byte)random.Next(256); break;
                case 1: packet = packet[..random.Next(packet.Length)]; break;
                case 2: packets.Insert(random.Next(packets.Count), packet); break;
                // Skips the store after the switch, since after shuffling the index belongs to a
                // different packet.
                case 3: random.Shuffle(CollectionsMarshal.AsSpan(packets)); continue;
                case 4: random.NextBytes(packet.AsSpan(random.Next(packet.Length))); break;
                case 5: packet = [0x88, 0, (byte)random.Next(8), 0xa1, 0x20, .. packet]; break;
                case 6: packet = Bomb; break;
            }
            packets[index] = packet;
        }
        return packets;
    }

    static byte[] CreateBomb()
    {
        using var packed = new MemoryStream();
        // The inner block must end before the bytes are taken, as the compressor writes its last
        // part when it is disposed. This closes the memory stream too, but ToArray still works
        // then.
        using (var zlib = new ZLibStream(packed, CompressionLevel.SmallestSize))
        {
            for (int megabyte = 0; megabyte < 20; megabyte++) zlib.Write(new byte[1_000_000]);
        }
        byte[] bytes = packed.ToArray();
        // The header ends with the packed length in three bytes, highest first. A length of
        // 20,000, or 0x4E20, would be written as 00, 4E, 20.
        return [0xa8, 0, (byte)(bytes.Length >> 16), (byte)(bytes.Length >> 8), (byte)bytes.Length, .. bytes];
    }
}

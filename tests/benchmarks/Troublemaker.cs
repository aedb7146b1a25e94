using System.Net;
using Zorvanta.Contract.Account;
using Zorvanta.Protocol;

namespace Zorvanta.Benchmarks;

/// <summary>
/// Does what costs the server most, as fast as it can, and comes back when it is thrown out. It sends packets made
/// beforehand, so that nearly all of the work is the server's.
/// </summary>
sealed class Troublemaker(int port, IPAddress from, int number)
{
    static readonly byte[] Handshake = Packet.Write(Message.System(SystemAction.Handshake, new()
    {
        ["api"] = "1",
        ["cl"] = "x",
    }));
    static readonly byte[] GuestLogin = WriteLogin("", "");

    /// <summary>Makes this program a crowd of them until it is killed; the server's port follows.</summary>
    public const string Command = "troublemakers";

    public const int Crowd = 500;

    /// <summary>The server takes no message with more.</summary>
    const int MostValues = 2_000;

    /// <summary>Small on the wire; thousands of values when it is unpacked.</summary>
    static readonly byte[] Packed = Packet.Write(Message.Request("Dtr", new() { ["x"] = ManyValues() }), compressAbove: 0);

    static readonly byte[] Variable = Packet.Write(
        Message.System(SystemAction.UserVariables, new()
        {
            ["vl"] = SfsVariables.OfUser(new() { ["D"] = new string('x', 99) }),
        }));

    readonly (byte[][] Hello, byte[] Harm) habit = (number % 5) switch
    {
        0 => ([Handshake], Packed),
        1 => ([Handshake, GuestLogin], Packed),
        2 => ([Handshake, GuestLogin], Variable),
        3 => ([Handshake], WriteLogin("Anna", $"guess {number}")),
        _ => ([], Handshake[..5]),
    };

    Task<IConnection>? opening;
    IConnection? line;

    public static void Run(int port)
    {
        var crowd = Enumerable.Range(0, Crowd).Select(number => new Troublemaker(port, Line.Street(number), number)).ToArray();
        while (true)
        {
            foreach (var one in crowd) one.Turn();
            Thread.Sleep(1);
        }
    }

    void Turn()
    {
        if (line is not { IsOpen: true })
        {
            Return();
            return;
        }
        line.Send(habit.Harm);
        while (line.TryReceive(out _)) { }
    }

    void Return()
    {
        line = null;
        opening ??= Line.Open(port, from);
        if (!opening.IsCompleted) return;
        if (opening.IsCompletedSuccessfully)
        {
            line = opening.Result;
            foreach (byte[] packet in habit.Hello) line.Send(packet);
        }
        opening = null;
    }

    static SfsArray ManyValues()
    {
        var values = new SfsArray();
        for (int count = 0; count < MostValues; count++) values.Add(default);
        return values;
    }

    static byte[] WriteLogin(string name, string password)
    {
        var encripter = new Encripter();
        return Packet.Write(Message.System(SystemAction.Login, new()
        {
            ["zn"] = "car",
            ["un"] = name,
            ["pw"] = "",
            ["p"] = new SfsObject { ["password"] = encripter.Encode(password), ["sessiontoken"] = encripter.Encode("") },
        }));
    }
}

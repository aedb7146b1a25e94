/*
 * Checks the binary packet format in both directions, against packets given as hex text and
 * against messages built here. Packet.Read turns bytes into a message and Packet.Write must give
 * the same bytes back, while JSON serves as the readable form for comparison. Packet.TryTake
 * stands before both: it cuts whole packets off the front of a buffer and leaves an unfinished one
 * in it, which TakeAll repeats until nothing complete is left. The remaining tests cover
 * compression, long lengths and input that must be refused.
 */
using System.Buffers;

namespace Zorvanta.Protocol.Tests;

public sealed class PacketTest
{
    /// <summary>Packets as other programs that speak this protocol write them.</summary>
    public static TheoryData<string, string> KnownPackets => new()
    {
        { "80002a120003000163020100016103000d00017012000200016308000344747800017012000100014108000178",
            """{"c":1,"a":13,"p":{"c":"Dtx","p":{"A":"x"}}}""" },
        { "80003212000300016302000001610300000001701200020003617069080005312e382e360002636c08000a4a617661536372697074",
            """{"c":0,"a":0,"p":{"api":"1.8.6","cl":"JavaScript"}}""" },
        { "80003312000300016302000001610300000001701200030002746b080006746f6b31323300026374040000040000026d73040007a120",
            """{"c":0,"a":0,"p":{"tk":"tok123","ct":1024,"ms":500000}}""" },
        { "800064120003000163020000016103000100017012000400027a6e0800055a6f6e65310002756e080003626f6200027077080020663638656464643363643165326662653835363736343333323436363739646600017012000100066465766963650800027063", """{"c":0,"a":1,"p":{"zn":"Zone1","un":"bob","pw":"f68eddd3cd1e2fbe85676433246679df","p":{"device":"pc"}}}""" },
        { "80005a120003000163020000016103000100017012000600027a6e0800055a6f6e65310002756e080003626f62000269640400000007000270690300010002726c110000000170120001000c4c4f47494e5f524553554c540800027b7d", """{"c":0,"a":1,"p":{"zn":"Zone1","un":"bob","id":7,"pi":1,"rl":[],"p":{"LOGIN_RESULT":"{}"}}}""" },
        { "8000261200030001630200000161030004000170120002000265630300140002657010000100026d35",
            """{"c":0,"a":4,"p":{"ec":20,"ep":["m5"]}}""" },
        { "80003a12000300016302000001610300070001701200030001740204000172040000000500017012000200015408000161000178074029000000000000", """{"c":0,"a":7,"p":{"t":4,"r":5,"p":{"T":"a","x":12.5}}}""" },
        { "80002e120003000163020000016103000c0001701200010002766c110001110004080001440204080005677265656e0100",
            """{"c":0,"a":12,"p":{"vl":[["D",4,"green",false]]}}""" },
        { "800014120003000163020000016103001d000170120000", """{"c":0,"a":29,"p":{}}""" },
        { "80001a12000300016302000001610303ed000170120001000264720201", """{"c":0,"a":1005,"p":{"dr":1}}""" },
    };

    [Theory]
    [MemberData(nameof(KnownPackets))]
    public void KnownPacketsAreReadAndWritten(string hex, string json)
    {
        var message = Packet.Read(Convert.FromHexString(hex));

        Assert.Equal(json, message.ToObject().ToJson());
        // Comparing the bytes also fixes the order of the keys and the number type chosen for each
        // value, which the JSON can't show: 5 looks the same as a byte, a short or an int.
        Assert.Equal(hex, Convert.ToHexStringLower(Packet.Write(message)));
    }

    /// <summary>
    /// The first byte of each row is the type, followed by the value in big-endian order. Lists
    /// have a two-byte count, except type 0a, whose count takes four bytes. The length of a string
    /// counts UTF-8 bytes, not characters: é and € take 2 + 3 = 5.
    /// </summary>
    [Theory]
    [InlineData("00", "null")]
    [InlineData("0101", "true")]
    [InlineData("0205", "5")]
    [InlineData("03fffe", "-2")]
    [InlineData("0412345678", "305419896")]
    [InlineData("050000010000000001", "1099511627777")]
    [InlineData("063fc00000", "1.5")]
    [InlineData("073fb999999999999a", "0.1")]
    [InlineData("080005c3a9e282ac", "\"é€\"")]
    [InlineData("090003010001", "[true,false,true]")]
    [InlineData("0a000000030102ff", "[1,2,255]")]
    [InlineData("0b00020001ffff", "[1,-1]")]
    [InlineData("0c000200000001ffffffff", "[1,-1]")]
    [InlineData("0d00020000000000000001ffffffffffffffff", "[1,-1]")]
    [InlineData("0e00023fc00000c0000000", "[1.5,-2.0]")]
    [InlineData("0f00023ff8000000000000c000000000000000", "[1.5,-2.0]")]
    [InlineData("100003000161000000026263", """["a","","bc"]""")]
    [InlineData("11000304000000070008000178", """[7,null,"x"]""")]
    [InlineData("1200010001620101", """{"b":true}""")]
    public void EveryTypeHasItsBytes(string hex, string json)
    {
        // Wraps the value as entry "v" of the parameters "p", in a message whose "c" and "a" are
        // zero.
        byte[] packet = Convert.FromHexString(
            "800000" + "120003" + "00016302" + "00" + "00016103" + "0001" + "000170" + "120001" + "000176" + hex);
        // Fills in the low byte of the length, without the three header bytes. The envelope has 23
        // bytes after the header and the longest value 19, so one byte is enough; a value of more
        // than 232 bytes would need the high byte too.
        packet[2] = (byte)(packet.Length - 3);

        var message = Packet.Read(packet);

        Assert.Equal($$"""{"v":{{json}}}""", message.Parameters.ToJson());
        Assert.Equal(packet, Packet.Write(message));
    }

    [Fact]
    public void CompressedAndLongPacketsContainTheSameMessage()
    {
        const string json = """{"c":1,"a":13,"p":{"c":"Dtx","p":{"A":"x"}}}""";
        // The first packet has the flag for compression, and its body starts with the zlib header
        // 789c. The second has the flag for a four-byte length, although 42 would fit into two
        // bytes, so a reader must go by the flag and not by the size.
        string[] packets = new[]
        {
            "a0002c789c13626066604c666264604c6466e065602c106260020a703030bb945480b94029470e06c60a004fad045a",
            "880000002a120003000163020100016103000d00017012000200016308000344747800017012000100014108000178",
        };

        Assert.All(packets, hex => Assert.Equal(json, Packet.Read(Convert.FromHexString(hex)).ToObject().ToJson()));

        // The numbers joined give 88,890 characters, more than a two-byte length can count, so
        // neither the short header nor string type 08 can hold them.
        string text = string.Concat(Enumerable.Range(0, 20_000).Select(number => number));
        var long_ = Message.Response("X", new() { ["t"] = text });
        Assert.Equal(text, Packet.Read(Packet.Write(long_)).Parameters.Get<SfsObject>("p").Get<string>("t"));
        // The second argument makes Write compress this message, which the comparison of lengths
        // below proves; without that check the round trip would also pass uncompressed.
        Assert.Equal(text, Packet.Read(Packet.Write(long_, 1024)).Parameters.Get<SfsObject>("p").Get<string>("t"));
        Assert.True(Packet.Write(long_, 1024).Length < Packet.Write(long_).Length);
    }

    [Fact]
    public void TheLongestListsArriveWhole()
    {
        // 65,535 is the highest number a two-byte count can hold. One more element is refused, as
        // the test of values that don't fit shows.
        const int most = ushort.MaxValue;
        var mixed = new SfsArray();
        for (int number = 0; number < most; number++) mixed.Add(number);
        int[] numbers = [.. Enumerable.Range(0, most)];
        string[] texts = [.. numbers.Select(number => $"{number % 10}")];
        foreach (var list in (SfsValue[])[mixed, numbers, texts])
        {
            var message = Message.Response("X", new() { ["v"] = list });
            Assert.Equal(message.ToObject().ToJson(), Packet.Read(Packet.Write(message)).ToObject().ToJson());
        }
    }

    [Fact]
    public void StreamCutAtAnyPlaceGivesTheSamePackets()
    {
        byte[] stream = KnownPackets.SelectMany(row => Convert.FromHexString(row.Data.Item1)).ToArray();

        // Includes both ends: at 0 the first buffer is empty, at the full length the second one
        // is.
        for (int cut = 0; cut <= stream.Length; cut++)
        {
            var buffer = new ReadOnlySequence<byte>(stream, 0, cut);
            var packets = TakeAll(ref buffer);
            // After TakeAll the buffer holds only the bytes of an unfinished packet, and the next
            // buffer has to start with them. With a cut at 50 the first packet of 45 bytes is
            // taken and 5 remain, so the second buffer starts at 45. Both lengths are still those
            // of the old buffer, as the arguments are evaluated before the assignment.
            buffer = new(stream, (int)(cut - buffer.Length), (int)(stream.Length - cut + buffer.Length));
            packets.AddRange(TakeAll(ref buffer));

            Assert.True(buffer.IsEmpty);
            Assert.Equal(stream, packets.SelectMany(packet => packet));
            Assert.Equal(KnownPackets.Count, packets.Count);
        }
    }

    [Theory]
    [InlineData("000003120000")] // not binary
    [InlineData("c00003120000")] // encrypted
    [InlineData("88ffffffff")] // longer than allowed
    public void BrokenHeadersAreRefused(string hex) => Assert.Throws<SfsException>(() =>
    {
        var buffer = new ReadOnlySequence<byte>(Convert.FromHexString(hex));
        return Packet.TryTake(ref buffer, out _);
    });

    [Fact]
    public void ValuesThatDontFitIntoAPacketAreRefused()
    {
        Assert.Throws<SfsException>(() => Packet.Write(Message.System(0, new() { [new string('k', 256)] = 1 })));
        Assert.Throws<SfsException>(() => Packet.Write(Message.System(0, new() { ["a"] = new int[65536] })));
        // The bytes alone reach the limit, so together with the keys and types around them the
        // packet is too long.
        Assert.Throws<SfsException>(() => Packet.Write(Message.System(0, new() { ["a"] = new byte[Packet.Longest] })));
    }

    static List<byte[]> TakeAll(ref ReadOnlySequence<byte> buffer)
    {
        var packets = new List<byte[]>();
        while (Packet.TryTake(ref buffer, out var packet)) packets.Add(packet.ToArray());
        return packets;
    }
}

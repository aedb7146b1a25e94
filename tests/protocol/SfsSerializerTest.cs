/*
 * Checks how objects are mapped to SfsObject and back through the keys in their SfsConvert
 * attributes, and how the separate Serializer writes plain records as JSON. The nested Message and
 * its Base supply a property for each supported type, plus two that must stay out. Deserialize
 * fills an object passed in by the caller, so whatever the data lacks keeps its former value.
 */
namespace Zorvanta.Protocol.Tests;

public sealed class SfsSerializerTest
{
    readonly SfsSerializer serializer = new();

    [Fact]
    public void WritesOwnKeysBeforeInheritedOnesAndLeavesOutWhatIsNull()
    {
        var written = serializer.Serialize(new Message { Text = "", Reals = [] });

        // F and S are missing because their lists are null, while the empty text and the empty
        // list are written. The key "no" is missing although its int? property has a value.
        Assert.Equal(["b", "B", "f", "l", "s", "D", "T", "I"], written.Select(entry => entry.Key));
        Assert.Empty(written.Get<double[]>("D"));
        Assert.Empty(serializer.Serialize(null));
    }

    [Fact]
    public void MessageSurvivesTheWayThroughJson()
    {
        var sent = new Message
        {
            Id = 7,
            Flag = true,
            Real = 127,
            Small = 0.1f,
            Large = 1L << 40,
            Text = "é",
            Reals = [127, 0.5],
            Smalls = [3, 0.1f],
            Texts = ["", "a"],
        };

        var received = serializer.Deserialize(new Message(), SfsObject.FromJson(serializer.Serialize(sent).ToJson()));

        // Strict equivalence also compares the two properties that don't travel; they match
        // because both objects start with the same defaults.
        Assert.Equivalent(sent, received, strict: true);
    }

    [Fact]
    public void NumbersWidenAndMixedListsKeepWhatFits()
    {
        // A null entry leaves the property alone, so Text stays "kept", whereas the list in Texts
        // is replaced and not extended.
        var read = serializer.Deserialize(new Message { Text = "kept", Texts = ["kept"] }, new SfsObject
        {
            ["B"] = 7,
            ["f"] = 3,
            ["s"] = default,
            ["D"] = new SfsArray { 1.5, default, 2, 2.5 },
            ["F"] = new SfsArray { 0.1, 2, 0.5f },
            ["S"] = new SfsArray { "x", 1, new SfsObject { ["a"] = 1.0 } },
        });

        Assert.Equal(7.0, read.Real);
        Assert.Equal(3f, read.Small);
        Assert.Equal("kept", read.Text);
        // A single whole number widens to a double, but inside a list it is left out like a null:
        // 2 is dropped here.
        Assert.Equal([1.5, 2.5], read.Reals!);
        Assert.Equal([0.1f, 0.5f], read.Smalls!);
        // An object in a list of texts becomes its JSON, while the number 1 is left out.
        Assert.Equal(["x", """{"a":1.0}"""], read.Texts!);
    }

    [Fact]
    public void WrongTypeIsAnErrorThatNamesTheProperty()
    {
        var target = new Message();

        // The value 5 would fit, but a long is not narrowed to an int. Although the type argument
        // is Base, the properties of the actual Message are used, and Flag, set before the
        // failure, keeps its new value.
        var error = Assert.Throws<SfsException>(
            () => serializer.Deserialize<Base>(target, new SfsObject { ["b"] = true, ["I"] = 5L }));

        Assert.Contains("Message.Id", error.Message);
        Assert.True(target.Flag);
    }

    [Fact]
    public void RecordsTravelAsJsonUnderTheirMemberNames()
    {
        var json = new Serializer();

        // Fields are written as well as properties, nulls are kept and é isn't escaped. Reading
        // ignores the case of names and skips unknown ones.
        Assert.Equal("""{"T":"é","Second":null}""", json.Serialize(new Record { T = "é" }));
        Assert.Equal("x", json.Deserialize<List<Record>>("""[{"t":"x","unknown":1}]""")[0].T);
        Assert.Equal(DateTimeKind.Utc, json.Deserialize<DateTime>("\"2026-01-02T03:04:05Z\"").Kind);
    }

    class Base
    {
        [SfsConvert("T")] public string Type { get; set; } = "s";
        [SfsConvert("I")] public int Id { get; set; }
    }

    class Message : Base
    {
        [SfsConvert("b")] public bool Flag { get; set; }
        [SfsConvert("B")] public double Real { get; set; }
        [SfsConvert("f")] public float Small { get; set; }
        [SfsConvert("l")] public long Large { get; set; }
        [SfsConvert("s")] public string? Text { get; set; }
        [SfsConvert("D")] public List<double>? Reals { get; set; }
        [SfsConvert("F")] public List<float>? Smalls { get; set; }
        [SfsConvert("S")] public List<string>? Texts { get; set; }
        [SfsConvert("no")] public int? NotOnTheWire { get; set; } = 1;
        public int Local { get; set; } = 5;
    }

    sealed class Record
    {
        public string T { get; set; } = "";
        public string? Second = null;
    }
}

/*
 * Decodes one object from its binary form into a tree of values. ReadObject makes a reader and
 * calls Value, which reads a type byte and then the payload; Array and Object call Value again for
 * their children, so nesting in the data becomes recursion here. Bytes are consumed through Take,
 * which moves the shared position forward and refuses to go past the end. Two budgets, valuesLeft
 * and depth, bound memory and stack use, and breaking one ends the read with an SfsException.
 */
using System.Buffers.Binary;
using System.Text;

namespace Zorvanta.Protocol;

/// <summary>
/// Reads values from their binary form. The data can't be trusted, so each count is checked against the bytes that are there.
/// </summary>
ref struct SfsReader(ReadOnlySpan<byte> source, int mostValues)
{
    /// <summary>The limit for the initial capacity of an object, since its count can't be trusted.</summary>
    const int MostExpected = 8;

    ReadOnlySpan<byte> rest = source;
    int valuesLeft = mostValues;
    int depth;

    /// <summary>Reads a single object, after which the data must end.</summary>
    /// <param name="mostValues">The limit for the number of values. A value of a single byte needs much more memory once it is
    /// read.</param>
    public static SfsObject ReadObject(ReadOnlySpan<byte> source, int mostValues)
    {
        var reader = new SfsReader(source, mostValues);
        var result = reader.Value().As<SfsObject>();
        return reader.rest.IsEmpty ? result : throw new SfsException("Bytes left over after the object.");
    }

    SfsValue Value()
    {
        // Charged before the type byte is read, nested values included: with mostValues at 3, an
        // object holding two nulls passes and one holding three fails.
        if (--valuesLeft < 0) throw new SfsException("Too many values.");
        var type = (SfsType)Byte();
        switch (type)
        {
            case SfsType.Null: return default;
            case SfsType.Bool: return Byte() != 0;
            case SfsType.Byte: return Byte();
            // Short gives 0 to 65535, and the cast restores the sign: the bytes FF FF give 65535
            // and then -1.
            case SfsType.Short: return (short)Short();
            case SfsType.Int: return Int();
            case SfsType.Long: return Long();
            case SfsType.Float: return Float();
            case SfsType.Double: return Double();
            case SfsType.String: return ShortString();
            case SfsType.Text: return Encoding.UTF8.GetString(Take(Int()));
            case SfsType.BoolArray: return List(1, static (ref reader) => reader.Byte() != 0);
            case SfsType.ByteArray: return Take(Int()).ToArray();
            case SfsType.ShortArray: return List(2, static (ref reader) => (short)reader.Short());
            case SfsType.IntArray: return List(4, static (ref reader) => reader.Int());
            case SfsType.LongArray: return List(8, static (ref reader) => reader.Long());
            case SfsType.FloatArray: return List(4, static (ref reader) => reader.Float());
            case SfsType.DoubleArray: return List(8, static (ref reader) => reader.Double());
            case SfsType.StringArray: return List(2, static (ref reader) => reader.ShortString());
            case SfsType.Array: return Array();
            case SfsType.Object: return Object();
            default: throw new SfsException($"Unknown type {(byte)type}.");
        }
    }

    SfsArray Array()
    {
        Enter();
        int count = Short();
        // The capacity below is allocated up front, so the count is checked first. A value takes
        // at least its type byte, so more values than bytes left can't fit.
        if (count > Math.Min(rest.Length, valuesLeft)) throw new SfsException($"A list of {count} values is too long for this message.");
        var result = new SfsArray(count);
        for (int left = count; left > 0; left--) result.Add(Value());
        depth--;
        return result;
    }

    SfsObject Object()
    {
        Enter();
        int count = Short();
        var result = new SfsObject(Math.Min(count, MostExpected));
        // The key is read before the value, since C# evaluates the index before the right side.
        for (int left = count; left > 0; left--) result[ShortString()] = Value();
        depth--;
        return result;
    }

    void Enter()
    {
        if (++depth > SfsJson.MaxDepth) throw new SfsException($"More than {SfsJson.MaxDepth} levels.");
    }

    T[] List<T>(int elementSize, Read<T> read)
    {
        int count = Short();
        // The largest product is 65535 * 8, which fits an int. For texts, 2 is just the length
        // prefix, the least that each one takes.
        if (count * elementSize > rest.Length) throw new SfsException($"A list of {count} elements in {rest.Length} bytes.");
        // Numbers need no more memory than in the message, so only texts count.
        if (default(T) is null && (valuesLeft -= count) < 0) throw new SfsException("Too many values.");
        var result = new T[count];
        for (int index = 0; index < count; index++) result[index] = read(ref this);
        return result;
    }

    string ShortString() => Encoding.UTF8.GetString(Take(Short()));

    byte Byte() => Take(1)[0];

    int Short() => BinaryPrimitives.ReadUInt16BigEndian(Take(2));

    int Int() => BinaryPrimitives.ReadInt32BigEndian(Take(4));

    long Long() => BinaryPrimitives.ReadInt64BigEndian(Take(8));

    float Float() => BinaryPrimitives.ReadSingleBigEndian(Take(4));

    double Double() => BinaryPrimitives.ReadDoubleBigEndian(Take(8));

    ReadOnlySpan<byte> Take(int count)
    {
        // Int can give a negative length, which must not reach the slices below.
        if (count < 0 || count > rest.Length) throw new SfsException($"{count} bytes wanted, {rest.Length} left.");
        var taken = rest[..count];
        rest = rest[count..];
        return taken;
    }

    /// <summary>
    /// The reader goes by reference so that elements read in a callback advance this reader and not
    /// a copy.
    /// </summary>
    delegate T Read<T>(ref SfsReader reader);
}

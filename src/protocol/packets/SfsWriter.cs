/*
 * Encodes a tree of values into one growing buffer, in the layout that SfsReader reads. Write
 * picks the form from the runtime type of the content and puts the type byte first, then the
 * payload; Array and Object call Write again for each child. The buffer is not cleared in between,
 * so repeated calls to Write append one value after another, and Written shows them all. When a
 * call throws, the bytes written before that stay in the buffer.
 */
using System.Buffers;
using System.Buffers.Binary;
using System.Text;

namespace Zorvanta.Protocol;

/// <summary>Writes values in their binary form; numbers are big-endian.</summary>
sealed class SfsWriter
{
    /// <summary>Older clients read the length of a string as a signed number; longer texts have a type of their own.</summary>
    const int LongestString = short.MaxValue;
    /// <summary>
    /// Counted in UTF-8 bytes, not in characters.
    /// </summary>
    const int LongestKey = 255;

    readonly ArrayBufferWriter<byte> output = new();
    int depth;

    /// <summary>
    /// A view of the buffer and not a copy. A later Write can move to a larger buffer, so take it
    /// after the last one.
    /// </summary>
    public ReadOnlySpan<byte> Written => output.WrittenSpan;

    public void Write(SfsValue value)
    {
        switch (value.Content)
        {
            case null: Type(SfsType.Null); break;
            case bool flag: Type(SfsType.Bool); Byte(flag ? 1 : 0); break;
            case byte number: Type(SfsType.Byte); Byte(number); break;
            case short number: Type(SfsType.Short); Short(number); break;
            case int number: Type(SfsType.Int); Int(number); break;
            case long number: Type(SfsType.Long); Long(number); break;
            case float number: Type(SfsType.Float); Int(BitConverter.SingleToInt32Bits(number)); break;
            case double number: Type(SfsType.Double); Long(BitConverter.DoubleToInt64Bits(number)); break;
            case string text: StringOrText(text); break;
            case bool[] elements: List(SfsType.BoolArray, elements, element => Byte(element ? 1 : 0)); break;
            // The length takes four bytes here, so the limit of 65535 elements in Begin doesn't
            // apply.
            case byte[] elements: Type(SfsType.ByteArray); Int(elements.Length); output.Write(elements); break;
            case short[] elements: List(SfsType.ShortArray, elements, element => Short(element)); break;
            case int[] elements: List(SfsType.IntArray, elements, Int); break;
            case long[] elements: List(SfsType.LongArray, elements, Long); break;
            case float[] elements:
                List(SfsType.FloatArray, elements, element => Int(BitConverter.SingleToInt32Bits(element)));
                break;
            case double[] elements:
                List(SfsType.DoubleArray, elements, element => Long(BitConverter.DoubleToInt64Bits(element)));
                break;
            // Elements carry no type byte, so a long text can't switch to SfsType.Text and is
            // refused instead.
            case string[] elements: List(SfsType.StringArray, elements, element => ShortString(element, LongestString)); break;
            case SfsArray elements: Array(elements); break;
            case SfsObject entries: Object(entries); break;
            default: throw new SfsException($"{value.TypeName} has no binary form.");
        }
    }

    void Array(SfsArray elements)
    {
        Begin(SfsType.Array, elements.Count);
        Enter();
        foreach (var element in elements) Write(element);
        depth--;
    }

    void Object(SfsObject entries)
    {
        Begin(SfsType.Object, entries.Count);
        Enter();
        foreach (var (key, value) in entries)
        {
            ShortString(key, LongestKey);
            Write(value);
        }
        depth--;
    }

    void Enter()
    {
        // Arrays and objects count together: the 64th level passes and the 65th throws, the same
        // limit as in SfsReader.
        if (++depth > SfsJson.MaxDepth) throw new SfsException($"More than {SfsJson.MaxDepth} levels.");
    }

    void List<T>(SfsType type, T[] elements, Action<T> write)
    {
        Begin(type, elements.Length);
        foreach (var element in elements) write(element);
    }

    void Begin(SfsType type, int count)
    {
        // Checked before the type byte goes out. The count has two bytes, so 65536 would be
        // written as 0.
        if (count > ushort.MaxValue) throw new SfsException($"A list of {count} elements is too long to send.");
        Type(type);
        Short(count);
    }

    void StringOrText(string text)
    {
        // The prefix counts bytes and precedes them, so it is computed before encoding: 32767
        // bytes still go as String, 32768 as Text with a four-byte length.
        int length = Encoding.UTF8.GetByteCount(text);
        if (length <= LongestString)
        {
            Type(SfsType.String);
            Short(length);
        }
        else
        {
            Type(SfsType.Text);
            Int(length);
        }
        Encoding.UTF8.GetBytes(text, output);
    }

    void ShortString(string text, int longest)
    {
        int length = Encoding.UTF8.GetByteCount(text);
        if (length > longest) throw new SfsException($"A text of {length} bytes is too long to send here.");
        Short(length);
        Encoding.UTF8.GetBytes(text, output);
    }

    void Type(SfsType type) => Byte((int)type);

    void Byte(int value)
    {
        output.GetSpan(1)[0] = (byte)value;
        output.Advance(1);
    }

    void Short(int value)
    {
        // Serves signed numbers and counts alike: -1 becomes FF FF, and a count of 65535 does too.
        BinaryPrimitives.WriteUInt16BigEndian(output.GetSpan(2), (ushort)value);
        output.Advance(2);
    }

    void Int(int value)
    {
        BinaryPrimitives.WriteInt32BigEndian(output.GetSpan(4), value);
        output.Advance(4);
    }

    void Long(long value)
    {
        BinaryPrimitives.WriteInt64BigEndian(output.GetSpan(8), value);
        output.Advance(8);
    }
}

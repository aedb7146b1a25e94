/*
 * Converts an SfsObject to JSON text and back. Write walks the tree through WriteObject,
 * WriteValue and WriteArray, which call each other for nested values; Read walks the tokens
 * through ReadObject, ReadArray and ReadValue in the same way, with one reader passed by
 * reference. The text doesn't keep every type: bytes and shorts come back as int, floats as double
 * and typed arrays as SfsArray. Broken syntax, excessive depth and numbers without a form end in
 * an SfsException.
 */
using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Zorvanta.Protocol;

/// <summary>
/// The JSON text of key-value objects. Each player's machine computes a shot from values that went through this text, so
/// the form of a number is part of the rules: two players see the same table only when both write and read it alike.
/// </summary>
public static class SfsJson
{
    /// <summary>
    /// Also the limit for SfsReader and SfsWriter, so a change here alters what the binary form
    /// accepts.
    /// </summary>
    public const int MaxDepth = 64;

    /// <summary>From here on, 15 digits round up to more than a double can hold.</summary>
    const double TooLarge = 1.797693134862315E+308;

    static readonly JsonWriterOptions WriterOptions =
        new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, MaxDepth = MaxDepth };

    static readonly JsonReaderOptions ReaderOptions = new() { MaxDepth = MaxDepth };

    public static string Write(SfsObject source)
    {
        using var stream = new MemoryStream();
        // Disposing the writer flushes it, so this block must end before the stream is read.
        using (var writer = new Utf8JsonWriter(stream, WriterOptions))
            WriteObject(writer, source);
        return Encoding.UTF8.GetString(stream.GetBuffer(), 0, (int)stream.Length);
    }

    public static SfsObject Read(string json)
    {
        try
        {
            var reader = new Utf8JsonReader(Encoding.UTF8.GetBytes(json), ReaderOptions);
            reader.Read();
            if (reader.TokenType != JsonTokenType.StartObject) throw new SfsException("JSON text holds no object.");
            var result = ReadObject(ref reader);
            // Throws when anything follows the object.
            reader.Read();
            return result;
        }
        catch (JsonException error)
        {
            throw new SfsException("Broken JSON text.", error);
        }
    }

    /// <summary>15 significant digits, and always a point or an exponent, so that a whole double is read as a double.</summary>
    public static string Format(double value)
    {
        // For example, double.MaxValue would be written as 1.79769313486232E+308, which lies above
        // it.
        if (!double.IsFinite(value) || Math.Abs(value) >= TooLarge) throw new SfsException($"{value} has no JSON form.");
        string text = value.ToString("G15", CultureInfo.InvariantCulture);
        // So 2 gives 2.0 and 0.1 + 0.2 gives 0.3, while 1E+20 already has an exponent and stays as
        // it is.
        return text.AsSpan().IndexOfAny('.', 'E') < 0 ? text + ".0" : text;
    }

    static void WriteObject(Utf8JsonWriter writer, SfsObject source)
    {
        EnsureDepth(writer);
        writer.WriteStartObject();
        foreach (var (key, value) in source)
        {
            writer.WritePropertyName(key);
            WriteValue(writer, value.Content);
        }
        writer.WriteEndObject();
    }

    static void WriteValue(Utf8JsonWriter writer, object? value)
    {
        switch (value)
        {
            case null: writer.WriteNullValue(); break;
            case bool flag: writer.WriteBooleanValue(flag); break;
            case byte number: writer.WriteNumberValue(number); break;
            case short number: writer.WriteNumberValue(number); break;
            case int number: writer.WriteNumberValue(number); break;
            case long number: writer.WriteNumberValue(number); break;
            // The float is widened first, so 0.1f is written as 0.100000001490116. The raw form
            // keeps the text from Format, a trailing .0 included.
            case float number: writer.WriteRawValue(Format(number), skipInputValidation: true); break;
            case double number: writer.WriteRawValue(Format(number), skipInputValidation: true); break;
            case string text: writer.WriteStringValue(text); break;
            case SfsObject child: WriteObject(writer, child); break;
            case SfsArray elements: WriteArray(writer, elements, element => element.Content); break;
            case bool[] elements: WriteArray(writer, elements, element => element); break;
            case byte[] elements: WriteArray(writer, elements, element => element); break;
            case short[] elements: WriteArray(writer, elements, element => element); break;
            case int[] elements: WriteArray(writer, elements, element => element); break;
            case long[] elements: WriteArray(writer, elements, element => element); break;
            case float[] elements: WriteArray(writer, elements, element => element); break;
            case double[] elements: WriteArray(writer, elements, element => element); break;
            case string[] elements: WriteArray(writer, elements, element => element); break;
            default: throw new SfsException($"{value.GetType().Name} has no JSON form.");
        }
    }

    /// <summary>
    /// Each element goes through WriteValue, so numbers in typed arrays get the same form as single
    /// ones.
    /// </summary>
    static void WriteArray<T>(Utf8JsonWriter writer, IEnumerable<T> elements, Func<T, object?> content)
    {
        EnsureDepth(writer);
        writer.WriteStartArray();
        foreach (var element in elements) WriteValue(writer, content(element));
        writer.WriteEndArray();
    }

    static void EnsureDepth(Utf8JsonWriter writer)
    {
        // Throws before the writer reaches its own limit, so the caller gets an SfsException. With
        // 64 levels open, another one is refused.
        if (writer.CurrentDepth >= MaxDepth) throw new SfsException($"More than {MaxDepth} levels.");
    }

    /// <summary>
    /// Starts with the reader on the opening brace and leaves it on the closing one, so that the
    /// caller's next Read goes on after the object.
    /// </summary>
    static SfsObject ReadObject(ref Utf8JsonReader reader)
    {
        var result = new SfsObject();
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            string key = reader.GetString()!;
            reader.Read();
            result[key] = ReadValue(ref reader);
        }
        return result;
    }

    /// <summary>
    /// Ends on the closing bracket. ReadValue must leave the reader on the last token of a value,
    /// or this loop would lose its place.
    /// </summary>
    static SfsArray ReadArray(ref Utf8JsonReader reader)
    {
        var result = new SfsArray();
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray) result.Add(ReadValue(ref reader));
        return result;
    }

    static SfsValue ReadValue(ref Utf8JsonReader reader) => reader.TokenType switch
    {
        JsonTokenType.Null => default,
        JsonTokenType.True => true,
        JsonTokenType.False => false,
        JsonTokenType.String => reader.GetString(),
        JsonTokenType.StartObject => ReadObject(ref reader),
        JsonTokenType.StartArray => ReadArray(ref reader),
        _ => ReadNumber(ref reader),
    };

    static SfsValue ReadNumber(ref Utf8JsonReader reader)
    {
        // The spelling decides the type, not the value: 2.0 is a double and 2 an int. That is why
        // Format adds a point.
        if (reader.ValueSpan.IndexOfAny((byte)'.', (byte)'e', (byte)'E') >= 0)
        {
            // A number such as 1e999 can parse as infinity, hence the second check.
            return reader.TryGetDouble(out double real) && double.IsFinite(real)
                ? real
                : throw new SfsException("A number beyond the range of a double.");
        }
        // The smaller type is tried first: 2147483647 is an int, 2147483648 a long, and a long of
        // 5 returns as an int.
        if (reader.TryGetInt32(out int small)) return small;
        return reader.TryGetInt64(out long large) ? large : throw new SfsException("A whole number beyond 64 bits.");
    }
}

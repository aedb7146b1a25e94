namespace Zorvanta.Protocol;

/// <summary>
/// One typed value of a key-value object. The .NET type is the wire type: an <see cref="int"/> travels as an int and is
/// read back as nothing else.
/// </summary>
public readonly struct SfsValue
{
    SfsValue(object? content) => Content = content;

    public object? Content { get; }

    public bool IsNull => Content == null;

    internal string TypeName => Content?.GetType().Name ?? "null";

    /// <summary>The value as exactly this type; anything else is an error.</summary>
    public T As<T>() where T : notnull =>
        Content is T value ? value : throw new SfsException($"Expected {typeof(T).Name}, found {TypeName}.");

    public bool TryAs<T>([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out T? value) where T : notnull
    {
        value = Content is T typed ? typed : default;
        return Content is T;
    }

    public static implicit operator SfsValue(bool value) => new(value);
    public static implicit operator SfsValue(byte value) => new(value);
    public static implicit operator SfsValue(short value) => new(value);
    public static implicit operator SfsValue(int value) => new(value);
    public static implicit operator SfsValue(long value) => new(value);
    public static implicit operator SfsValue(float value) => new(value);
    public static implicit operator SfsValue(double value) => new(value);
    public static implicit operator SfsValue(string? value) => new(value);
    public static implicit operator SfsValue(bool[]? value) => new(value);
    public static implicit operator SfsValue(byte[]? value) => new(value);
    public static implicit operator SfsValue(short[]? value) => new(value);
    public static implicit operator SfsValue(int[]? value) => new(value);
    public static implicit operator SfsValue(long[]? value) => new(value);
    public static implicit operator SfsValue(float[]? value) => new(value);
    public static implicit operator SfsValue(double[]? value) => new(value);
    public static implicit operator SfsValue(string[]? value) => new(value);
    public static implicit operator SfsValue(SfsArray? value) => new(value);
    public static implicit operator SfsValue(SfsObject? value) => new(value);
}

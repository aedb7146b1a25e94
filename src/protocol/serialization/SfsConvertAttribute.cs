namespace Zorvanta.Protocol;

/// <summary>Includes a property of a message class in the message, under this key.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class SfsConvertAttribute(string alias) : Attribute
{
    public string Alias { get; } = alias;
}

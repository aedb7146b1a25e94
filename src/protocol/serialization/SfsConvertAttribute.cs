namespace Zorvanta.Protocol;

/// <summary>Puts a property of a message class on the wire, under this key.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class SfsConvertAttribute(string alias) : Attribute
{
    public string Alias { get; } = alias;
}

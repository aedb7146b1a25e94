namespace Zorvanta.Protocol;

/// <summary>Turns message classes into key-value objects and back, by their <see cref="SfsConvertAttribute"/> keys.</summary>
public interface ISfsSerializer
{
    SfsObject Serialize(object? target);

    /// <summary>Fills the target, which keeps its values where the object holds none, and returns it.</summary>
    T Deserialize<T>(T target, SfsObject? sfsObject) where T : notnull;

    /// <summary>
    /// Gives every value of the target the form that it has after its way over the wire, so that whoever sends it computes with
    /// the same numbers as those who receive it.
    /// </summary>
    T Normalize<T>(T target) where T : notnull => Deserialize(target, SfsObject.FromJson(Serialize(target).ToJson()));
}

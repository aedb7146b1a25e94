namespace Zorvanta.Protocol;

/// <summary>Turns message classes into key-value objects and back, by their <see cref="SfsConvertAttribute"/> keys.</summary>
public interface ISfsSerializer
{
    SfsObject Serialize(object? target);

    /// <summary>
    /// Fills the target from an object and returns it. Properties for which the object has no value stay as they are.
    /// </summary>
    T Deserialize<T>(T target, SfsObject? sfsObject) where T : notnull;

    /// <summary>
    /// Gives all values of the target the precision that they have after being sent, so that the sender calculates with the same
    /// numbers as the receivers.
    /// </summary>
    T Normalize<T>(T target) where T : notnull => Deserialize(target, SfsObject.FromJson(Serialize(target).ToJson()));
}

namespace Zorvanta.Protocol;

/// <summary>A message that builds its own key-value object.</summary>
public interface ISfsSerializable
{
    SfsObject SfsSerialize();
}

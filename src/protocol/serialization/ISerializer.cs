namespace Zorvanta.Protocol;

/// <summary>The JSON documents that travel inside text values of messages, and that the program keeps on the device.</summary>
public interface ISerializer
{
    string Serialize(object? obj);

    T Deserialize<T>(string serializedData);
}

namespace Zorvanta.Protocol;

/// <summary>Converts objects from and to JSON, for texts within messages and for stored data.</summary>
public interface ISerializer
{
    string Serialize(object? obj);

    T Deserialize<T>(string serializedData);
}

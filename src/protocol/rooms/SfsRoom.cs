/*
 * Holds a room's state and converts it from and to the positional list used in messages: ToArray
 * fills the places that From reads.
 */
namespace Zorvanta.Protocol;

/// <summary>A room: the users who meet there, and the variables that the server keeps for them.</summary>
public sealed class SfsRoom(int id, string name, int capacity)
{
    public int Id { get; } = id;

    public string Name { get; } = name;

    public int Capacity { get; } = capacity;

    public SfsObject Variables { get; } = [];

    public List<SfsUser> Users { get; } = [];

    public SfsUser? FindUser(int id) => Users.Find(user => user.Id == id);

    public SfsUser? FindUser(string name) => Users.Find(user => user.Name == name);

    /// <summary>
    /// Place 6, the user count, isn't read, and Users starts out empty.
    /// </summary>
    public static SfsRoom From(SfsArray fields)
    {
        var room = new SfsRoom(fields.Get<int>(0), fields.Get<string>(1), fields.Get<short>(7));
        SfsVariables.Update(room.Variables, SfsVariables.Read(fields.Get<SfsArray>(8)));
        return room;
    }

    /// <summary>
    /// The casts to short matter, since From asks for exactly that type at place 7.
    /// </summary>
    public SfsArray ToArray() =>
    [
        Id, Name, "games", true, false, false, (short)Users.Count, (short)Capacity, SfsVariables.OfRoom(Variables),
        (short)0, (short)0,
    ];
}

namespace Zorvanta.Protocol;

/// <summary>A logged-in user as the others in the room see them.</summary>
public sealed class SfsUser(int id, string name, short privilege = 0)
{
    public int Id { get; } = id;

    public string Name { get; } = name;

    public short Privilege { get; } = privilege;

    public SfsObject Variables { get; private init; } = [];

    /// <summary>Returns the same user with another name.</summary>
    public SfsUser Called(string name) => new(Id, name, Privilege) { Variables = Variables };

    public static SfsUser From(SfsArray fields)
    {
        var user = new SfsUser(fields.Get<int>(0), fields.Get<string>(1), fields.Get<short>(2));
        SfsVariables.Update(user.Variables, SfsVariables.Read(fields.Get<SfsArray>(4)));
        return user;
    }

    /// <param name="place">The user's number among the players of the room, from 1.</param>
    public SfsArray ToArray(int place) => [Id, Name, Privilege, (short)place, SfsVariables.OfUser(Variables)];
}

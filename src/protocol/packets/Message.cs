namespace Zorvanta.Protocol;

/// <summary>
/// The content of a packet. The system controller carries log-in, rooms and variables; the extension controller carries the
/// game's own commands.
/// </summary>
public sealed record Message(bool IsExtension, short Action, SfsObject Parameters)
{
    const short ExtensionAction = 13;
    const int WholeZone = -1;

    public SystemAction SystemAction => (SystemAction)Action;

    public static Message System(SystemAction action, SfsObject? parameters = null) =>
        new(false, (short)action, parameters ?? []);

    /// <summary>A command for the whole zone, or for one room.</summary>
    public static Message Request(string command, SfsObject body, int? room = null) =>
        new(true, ExtensionAction, new() { ["c"] = command, ["r"] = room ?? WholeZone, ["p"] = body });

    public static Message Response(string command, SfsObject body, int? room = null)
    {
        var parameters = new SfsObject { ["c"] = command };
        if (room is { } id) parameters["r"] = id;
        parameters["p"] = body;
        return new(true, ExtensionAction, parameters);
    }

    public static Message From(SfsObject source) =>
        new(source.Get<byte>("c") != 0, source.Get<short>("a"), source.Get<SfsObject>("p"));

    public SfsObject ToObject() => new() { ["c"] = (byte)(IsExtension ? 1 : 0), ["a"] = Action, ["p"] = Parameters };
}

namespace Zorvanta.Game.Match;

/// <summary>A move of a match: the devices at the table play the same numbered actions in the same order.</summary>
public interface IAction
{
    /// <summary>The code that names the action's class on the wire.</summary>
    string Type { get; }

    /// <summary>The action's place in the buffer, from 0.</summary>
    int Id { get; set; }

    /// <summary>The seat that a device played for; none when a person made the move.</summary>
    string? ownerName { get; set; }

    /// <summary>A device made the move for a seat, not a person.</summary>
    bool IsSimulateAction { get; set; }
}

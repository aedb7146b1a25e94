using Zorvanta.Protocol;

namespace Zorvanta.Contract.Match;

/// <summary>
/// A move of a match: the devices at the table play the same numbered actions in the same order. Each class sets its code in
/// a constructor without arguments, by which received actions are made.
/// </summary>
public abstract class ActionBase
{
    [SfsConvert("T")] public string Type { get; set; } = "";

    /// <summary>The action's place in the buffer, from 0.</summary>
    [SfsConvert("I")] public int Id { get; set; }

    /// <summary>The seat that a device played for; none when a person made the move.</summary>
    [SfsConvert("PU")] public string? ownerName { get; set; }

    /// <summary>A device made the move for a seat, not a person.</summary>
    [SfsConvert("AS")] public bool IsSimulateAction { get; set; }
}

using Zorvanta.Protocol;

namespace Zorvanta.Contract.Match;

/// <summary>
/// An action of a match. All clients of a match carry out the same numbered actions in the same order. Each subclass sets its
/// code in a constructor without parameters, which is used to create received actions.
/// </summary>
public abstract class ActionBase
{
    [SfsConvert("T")] public string Type { get; set; } = "";

    /// <summary>The action's index in the match's history, from 0.</summary>
    [SfsConvert("I")] public int Id { get; set; }

    /// <summary>The player for whom a computer made the move; null if the player made it.</summary>
    [SfsConvert("PU")] public string? ownerName { get; set; }

    /// <summary>Whether a computer made the move and not the player.</summary>
    [SfsConvert("AS")] public bool IsSimulateAction { get; set; }
}

using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>
/// The base of every action. Each class sets its code in a constructor without arguments, by which received actions are
/// made.
/// </summary>
public abstract class ActionBase : IAction
{
    [SfsConvert("T")] public string Type { get; set; } = "";
    [SfsConvert("I")] public int Id { get; set; }
    [SfsConvert("PU")] public string? ownerName { get; set; }
    [SfsConvert("AS")] public bool IsSimulateAction { get; set; }
}

using Zorvanta.Protocol;

namespace Zorvanta.Contract.Match;

/// <summary>A snapshot of a match from which another client can continue. Subclasses add the state of the table.</summary>
public abstract class MatchStatusBase
{
    [SfsConvert("B")] public string? turnPlayerName { get; set; }
}

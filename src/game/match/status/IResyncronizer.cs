using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>Brings a device back into a running match, and keeps ready what another device needs for it.</summary>
public interface IResyncronizer
{
    /// <summary>Asks the others for the state of the match and waits for it.</summary>
    void StartResyncronize();

    /// <summary>Keeps the match as it is now, with the action that comes next.</summary>
    void SnapResyncInfo(IAction action);

    /// <summary>Rebuilds the buffer up to a received action and keeps its snapshot.</summary>
    void SaveResyncInfo(IMatchStatus matchStatus, IAction lastAction);

    /// <summary>Applies the kept snapshot, if this device waits for one.</summary>
    void ProcessResyncronize();

    ResyncStatus MakeResyncStatus(IAction action);

    /// <summary>The answer to a device that comes back; none while no action has been played here.</summary>
    SfsObject? CreateResyncronizeObject(string username);

    void Reset();

    bool IsResyncronizing();
}

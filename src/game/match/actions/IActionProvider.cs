using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Match;

/// <summary>The numbered actions of the match, and the way by which moves get in and turns get them out.</summary>
public interface IActionProvider
{
    /// <summary>Tells the running turn its action, as <see cref="ActionEvents.RESPONSE_ACTION"/>.</summary>
    Dispatcher dispatcher { get; }

    /// <summary>Takes a move made on this device: numbers it, sends it in an online match and buffers it.</summary>
    void AddAction(IAction action);

    /// <summary>
    /// Takes a move that this device made for a seat. Online, another device may do the same at the same time, so the
    /// server distributes the move and it comes back from there.
    /// </summary>
    void AddSimulateAction(IAction action, IGamePlayer player);

    /// <summary>Takes an action that came from the server.</summary>
    void AddSilentAction(IAction action);

    int CountPendingActions();

    /// <summary>The number that the next action gets.</summary>
    int CreateNextActionId();

    /// <summary>-1 while there is none.</summary>
    int LastActionIdOnBuffer();

    bool IsBufferEmpty();

    void Reset();

    /// <summary>Goes on from an action in the middle of a match; those before it are not known here.</summary>
    void RestoreBufferFromAction(IAction lastAction);

    /// <summary>Hands the next action to the running turn, now or as soon as there is one.</summary>
    void RequestNextAction();

    void RequestLostActionsToServer();
}

using Zorvanta.Game.Net;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>Restores the match after a reconnect, from the last action and the state of the table before it.</summary>
public sealed class OnMatchStatusResponseCommand(
    ActionResolver actionResolver, MatchStatusManager matchStatusManager, Resyncronizer resyncronizer,
    ISfsSerializer sfsSerializer)
    : MessageCommand<SfsObject>
{
    /// <summary>
    /// Far more actions than any match has. The limit matters because the buffer is filled up to the received number.
    /// </summary>
    const int MostActions = 10_000;

    protected override void Run(SfsObject message)
    {
        // A late answer would reset the buffer of a match that has already continued.
        if (!resyncronizer.IsResyncronizing()) return;
        var lastAction = actionResolver.Resolve(message.Get<SfsObject>("AC")) ??
            throw new InvalidOperationException(
                "[OnMatchStatusResponseCommand] The match contains an action that this game doesn't know.");
        if (lastAction.Id is < 0 or >= MostActions)
            throw new InvalidDataException($"[OnMatchStatusResponseCommand] A match can't have an action {lastAction.Id}.");
        // Only the game knows the class of its snapshots, so the received values are read into one that it creates.
        var status = sfsSerializer.Deserialize(matchStatusManager.SnapStatus(), message.Get<SfsObject>("MS"));
        if (!matchStatusManager.IsPossible(status))
            throw new InvalidDataException("[OnMatchStatusResponseCommand] The received state of the match is impossible.");
        resyncronizer.ProcessResyncronize(status, lastAction);
    }
}

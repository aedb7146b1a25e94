using Zorvanta.Game.Net;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>
/// How the match stands that this device comes back to: the action that was played last and the table before it.
/// </summary>
public sealed class OnMatchStatusResponseCommand(
    ActionResolver actionResolver, MatchStatusManager matchStatusManager, Resyncronizer resyncronizer,
    ISfsSerializer sfsSerializer)
    : MessageCommand<SfsObject>
{
    /// <summary>Far more than any match has. The buffer is filled up to the number that another device names.</summary>
    const int MostActions = 10_000;

    protected override void Run(SfsObject message)
    {
        // A late answer would take the buffer from under a match that goes on already.
        if (!resyncronizer.IsResyncronizing()) return;
        var lastAction = actionResolver.Resolve(message.Get<SfsObject>("AC")) ??
            throw new InvalidOperationException(
                "[OnMatchStatusResponseCommand] The match stands at an action that this game doesn't know.");
        if (lastAction.Id is < 0 or >= MostActions)
            throw new InvalidDataException($"[OnMatchStatusResponseCommand] The match can't stand at action {lastAction.Id}.");
        // Only the game knows the class of its snapshots: the received values go into one of its own.
        var status = sfsSerializer.Deserialize(matchStatusManager.SnapStatus(), message.Get<SfsObject>("MS"));
        if (!matchStatusManager.IsPossible(status))
            throw new InvalidDataException("[OnMatchStatusResponseCommand] The match can't stand like this.");
        resyncronizer.ProcessResyncronize(status, lastAction);
    }
}

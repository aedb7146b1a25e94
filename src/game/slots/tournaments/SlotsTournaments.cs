using Zorvanta.Contract.Slots;
using Zorvanta.Game.Net;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Slots;

/// <summary>The last that is known of each venue's tournament.</summary>
public sealed class SlotsTournaments(ISmartfoxServerMediator server, ISerializer serializer, TimeProvider clock)
{
    readonly Dictionary<string, SlotsTournament> tournaments = new(StringComparer.OrdinalIgnoreCase);
    readonly HashSet<string> celebrated = [];

    public event Action? Changed;

    public void Take(SfsObject answer)
    {
        var status = serializer.Deserialize<SlotsTournamentStatus>(answer.ToJson());
        foreach (string venue in status.venues)
        {
            tournaments[venue] = Find(venue) is { } known && known.Id == status.id
                ? known.Update(status)
                : new SlotsTournament(status, clock, status.serverTime - clock.GetUtcNow());
        }
        Changed?.Invoke();
    }

    public SlotsTournament? Find(string venue) => tournaments.GetValueOrDefault(venue);

    public void Ask(string venue) => server.RequestSlotsTournamentStatus(new() { Venue = venue });

    /// <summary>Asks only when there is no tournament, or an old one.</summary>
    public void Refresh(string venue)
    {
        if (Find(venue) is not { Phase: not TournamentPhase.Finished }) Ask(venue);
    }

    /// <summary>Whether the result is news to the player; it is so once.</summary>
    public bool TryCelebrate(SlotsTournament tournament) =>
        tournament.Phase == TournamentPhase.Finished && celebrated.Add(tournament.Id);
}

using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Slots;

/// <summary>The last reported tournament of each venue.</summary>
public sealed class SlotsTournaments(
    ISmartfoxServerMediator server, ISerializer serializer, ISession session, INotificationPanelLauncher notifications,
    TimeProvider clock)
{
    readonly Dictionary<string, SlotsTournament> tournaments = new(StringComparer.OrdinalIgnoreCase);
    readonly HashSet<string> celebrated = [];

    public Signal Changed { get; } = new();

    public void Take(SfsObject answer)
    {
        var status = serializer.Deserialize<SlotsTournamentStatus>(answer.ToJson());
        foreach (string venue in status.venues)
        {
            tournaments[venue] = Find(venue) is { } known && known.Id == status.id
                ? known.Update(status)
                : new SlotsTournament(status, clock, status.serverTime - clock.GetUtcNow());
        }
        Changed.Send();
        foreach (string venue in status.venues) TellWinnerElsewhere(venue);
    }

    public SlotsTournament? Find(string venue) => tournaments.GetValueOrDefault(venue);

    public void Ask(string venue) => server.RequestSlotsTournamentStatus(new() { Venue = venue });

    /// <summary>Requests the venue's tournament, unless a current one is known.</summary>
    public void Refresh(string venue)
    {
        if (Find(venue) is not { Phase: not TournamentPhase.Finished }) Ask(venue);
    }

    /// <summary>
    /// Whether the result is decided and hasn't been shown to the player yet. Returns true only once for each tournament.
    /// </summary>
    public bool TryCelebrate(SlotsTournament tournament) =>
        tournament.IsDecided && celebrated.Add(tournament.Id);

    /// <summary>Called when the player logs out, so that the next player sees all results.</summary>
    public void Forget() => celebrated.Clear();

    /// <summary>Shows a notification to a player who has won a prize but isn't in the venue.</summary>
    void TellWinnerElsewhere(string venue)
    {
        if (session.Player is not { } player || Find(venue) is not { } tournament) return;
        if (tournament.PrizeOf(player.UserId) is not (> 0 and var prize) || !TryCelebrate(tournament)) return;
        server.RequestSyncSessionPlayer();
        notifications.Toast(Trans.Vars(Trans.Slots.tournament_won,
            ("venue", SlotsThemes.All.First(theme => theme.Name == venue).Title),
            ("position", $"{tournament.PositionOf(player.UserId)}"),
            ("coins", MyUtils.NumberToPoints(prize))));
    }
}

using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Headless;
using Zorvanta.Game.Slots;

namespace Zorvanta.Game.Tests.Slots;

public sealed class SlotsTournamentTest
{
    [Theory]
    [InlineData(30, SlotsTournamentStatus.WAITING, TournamentPhase.Waiting, 30, 630)]
    [InlineData(62, SlotsTournamentStatus.WAITING, TournamentPhase.Waiting, 0, 598)]
    [InlineData(65, SlotsTournamentStatus.WAITING, TournamentPhase.Running, 0, 595)]
    [InlineData(60, SlotsTournamentStatus.RUNNING, TournamentPhase.Running, 0, 600)]
    [InlineData(661, SlotsTournamentStatus.RUNNING, TournamentPhase.Ending, 0, 0)]
    [InlineData(661, SlotsTournamentStatus.FINISHED, TournamentPhase.Finished, 0, 0)]
    [InlineData(665, SlotsTournamentStatus.RUNNING, TournamentPhase.Finished, 0, 0)]
    public void ItGoesOnByTheServersClock(int age, string said, TournamentPhase phase, int toStart, int toEnd)
    {
        var clock = new ManualClock();
        var ahead = TimeSpan.FromSeconds(-120);
        var tournament = Create(clock, ahead, said);
        clock.Advance(age);
        Assert.Equal((phase, toStart, toEnd), (tournament.Phase, tournament.SecondsToStart, tournament.SecondsToEnd));
    }

    [Theory]
    [InlineData(10, "0 1 2 9 10 11")]
    [InlineData(19, "0 1 2 17 18 19")]
    [InlineData(4, "0 1 2 3 4 5")]
    [InlineData(-1, "0 1 2 3 4 5")]
    public void TheRankingShowsTheBestAndThoseAroundThePlayer(int place, string shown)
    {
        var tournament = Create(new(), default, SlotsTournamentStatus.RUNNING);
        Assert.Equal(shown.Split(' '), tournament.Around($"{place}", 6));
    }

    static SlotsTournament Create(ManualClock clock, TimeSpan ahead, string said) => new(new()
    {
        createdAt = clock.GetUtcNow() + ahead,
        waitSeconds = 60,
        tournamentSeconds = 600,
        status = said,
        ranking = [.. Enumerable.Range(0, 20).Select(id => new TournamentUserRanking { userId = $"{id}" })],
    }, clock, ahead);
}

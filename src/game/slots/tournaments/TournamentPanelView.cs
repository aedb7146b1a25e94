/*
 * Keeps an open tournament panel in step with the server's reports and the clock. Open loads the
 * panel and calls Show, which sets the tournament that the other methods rely on. Render runs on a
 * timer for the countdown and, once the result is decided, calls Celebrate for a player who took
 * part. List runs at the start and after each report of this tournament: it picks the players to
 * list and requests their details, and Arrange turns the answer into rows.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>Shows the current ranking of a tournament, and the player's result at its end.</summary>
public sealed class TournamentPanelView : View
{
    public const string RESOURCES_NAME = "Slots/Tournament";

    const int RenderMillis = 250;

    /// <summary>
    /// The rows now in the ranking, by user id. They are kept between reports, so that a row can
    /// slide to its new place.
    /// </summary>
    readonly Dictionary<string, DisplayObject> rows = [];
    string venue = "";
    SlotsTournament? tournament;
    /// <summary>
    /// Once hasEnded is set, Render no longer calls Celebrate. Otherwise the timer would restart
    /// the animation and the sound four times a second.
    /// </summary>
    bool hasEnded, isRulesOpen;

    [Inject] public SlotsTournaments Tournaments { get; set; } = null!;
    [Inject] public PlayerInfoProvider Players { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public IFXManager FxManager { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;

    public required DisplayObject Facts { get; init; }
    public required Label Pot { get; init; }
    public required Label Time { get; init; }
    public required Label Count { get; init; }

    public required DisplayObject Ranking { get; init; }

    /// <summary>Explains how to take part. Shown on request, and while nobody takes part.</summary>
    public required DisplayObject Rules { get; init; }

    public required DisplayObject Result { get; init; }
    public required Sprite Cup { get; init; }
    public required LocalizedText Position { get; init; }
    public required LabelNumberAnimated Prize { get; init; }
    public required DisplayObject Confetti { get; init; }

    string Me => Session.Player?.UserId ?? "";

    public static void Open(IPanelLoader panelLoader, string venue, SlotsTournament tournament) =>
        panelLoader.Go<TournamentPanelView>(new PopUpPanelLoaderModel(RESOURCES_NAME)).Show(venue, tournament);

    internal void ToggleRules()
    {
        isRulesOpen = !isRulesOpen;
        Render();
    }

    void Show(string venue, SlotsTournament tournament)
    {
        (this.venue, this.tournament) = (venue, tournament);
        // The tournament must be set before this, because Follow and Render use it without a null
        // check.
        Listen(Tournaments.Changed, Follow);
        Timer.SetInterval(Render, RenderMillis);
        Render();
        List();
    }

    /// <summary>Shows new reports of this tournament. The result stays on the screen when the next tournament begins.</summary>
    void Follow()
    {
        if (Tournaments.Find(venue) is not { } now || now.Id != tournament!.Id) return;
        // A report comes as a new object, so the old one would go on showing the old ranking and
        // status.
        tournament = now;
        Render();
        List();
    }

    void Render()
    {
        if (IsDestroyed) return;
        Pot.Text = MyUtils.NumberToPoints(tournament!.Pot);
        Count.Text = MyUtils.NumberToPoints(tournament.Players);
        // After the start this counts down to the end and then stays at 00:00, even while the
        // result is awaited.
        Time.Text = SlotsTournament.Write(
            tournament.Phase == TournamentPhase.Waiting ? tournament.SecondsToStart : tournament.SecondsToEnd);
        Rules.IsActive = isRulesOpen || tournament.Players == 0;
        Ranking.IsActive = !Rules.IsActive;
        int position = tournament.PositionOf(Me);
        // The end of the time isn't enough, because places and prizes can change until the result
        // is reported. A player without a place keeps seeing the facts.
        if (hasEnded || position == 0 || !tournament.IsDecided) return;
        hasEnded = true;
        // The rules were already switched above, so an open page of rules closes at the next tick.
        isRulesOpen = false;
        Celebrate(position, (int)tournament.PrizeOf(Me));
    }

    void Celebrate(int position, int prize)
    {
        Facts.IsActive = false;
        Result.IsActive = true;
        Cup.Name = SlotsPictures.Cup(position);
        Cup.Object.Scale = 0;
        Cup.Object.ScaleTo(1, 0.6f, Ease.OutBounce);
        Position.Text = () => Trans.Vars(Trans.Slots.POSITION, ("position", $"{position}"));
        Prize.Object.Parent!.IsActive = Confetti.IsActive = prize > 0;
        // Sets the number to 0 first, so that it counts up from there to the prize.
        Prize.ForceValue(0);
        Prize.UpdateValue(prize);
        FxManager.Play(prize > 0 ? FXConst.MATCH_WIN : FXConst.LEVEL_UP, 1, unique: true);
    }

    void List()
    {
        // With 20 players and this player in 10th place, the list holds places 1, 2, 3, 9, 10 and
        // 11. In 20th place it ends with 18, 19 and 20.
        var ids = tournament!.Around(Me, TournamentPanelLayout.Rows);
        Players.RequestPlayerInfoList(ids, players => Arrange(ids, players));
    }

    /// <summary>Updates the rows. A player who overtakes another visibly moves past them.</summary>
    void Arrange(List<string> ids, IReadOnlyList<Player> players)
    {
        // The answer can arrive after the panel was closed.
        if (IsDestroyed) return;
        foreach (var (id, gone) in rows.Where(row => !ids.Contains(row.Key)).ToArray())
        {
            rows.Remove(id);
            gone.Destroy();
        }
        foreach (var (i, id) in ids.Index())
        {
            float y = -i * TournamentRow.Step;
            if (!rows.TryGetValue(id, out var row))
            {
                // Requires the answer to contain each new player, as First throws if there is no
                // match. A new row starts at its final height and therefore doesn't slide.
                rows[id] = row = TournamentRow.Create(players.First(player => player.UserId == id), isMe: id == Me);
                Ranking.Add(row.At(0, y));
            }
            // The place comes from the tournament and not from the index, because places can be
            // skipped after the top three: the fourth row may show place 9.
            row.Get<TournamentRow>()!.Show(tournament!.PositionOf(id), tournament.PointsOf(id), tournament.PrizeOf(id));
            if (row.Y != y) row.MoveTo(0, y, Motion.Long, Ease.InOutCubic);
        }
    }
}

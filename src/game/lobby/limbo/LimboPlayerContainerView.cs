using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Match;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Lobby;

/// <summary>The seats side by side: the player's own, and one for each possible opponent.</summary>
/// <param name="marks">The "VS" between them.</param>
public sealed class LimboPlayerContainerView(
    LimboSeatView me, IReadOnlyList<LimboRandomPlayerView> others, IReadOnlyList<DisplayObject> marks) : View
{
    /// <summary>The distance from one seat to the next.</summary>
    public const float Step = 270;

    /// <summary>How far each couple moves away from the other.</summary>
    const float CouplesGap = 50;

    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public LimboSession LimboSession { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        Listen(Session.PlayerSaved, ShowMe);
        ShowMe();
        int count = LimboSession.LoadConfiguration().GetPlayersModes().Max(mode => mode.GetNumberPlayers());
        for (int i = 0; i <= others.Count; i++)
        {
            SeatAt(i).X = PlaceOf(i, count);
            SeatAt(i).IsActive = i < count;
        }
        PlaceMarks(count, isCouples: false, Ease.OutBounce);
    }

    /// <param name="found">Called when the first opponent is revealed.</param>
    public void BindMatch(AbstractMatch match, Action found)
    {
        bool isCouples = match.IsCouplesMode();
        var players = OthersInOrder(match.Players, isCouples);
        int count = players.Count + 1;
        for (int i = 0; i < others.Count; i++)
        {
            if (i < players.Count)
            {
                others[i].Object.IsActive = true;
                others[i].BindPlayer(players[i]);
            }
            else
            {
                others[i].Object.FadeTo(0, 0.9f);
            }
        }
        others[0].Revealed = found;
        for (int i = 0; i <= others.Count; i++)
        {
            float gap = !isCouples ? 0 : i < 2 ? -CouplesGap : CouplesGap;
            SeatAt(i).MoveTo(PlaceOf(i, count) + gap, 0, 1, Ease.InOutQuint);
        }
        PlaceMarks(count, isCouples, Ease.OutElastic);
    }

    /// <summary>
    /// Returns the other players in the order of their seats. In a match of couples, the player's partner comes first.
    /// </summary>
    public IReadOnlyList<GamePlayer> OthersInOrder(IReadOnlyList<GamePlayer> seats, bool isCouples)
    {
        int mine = seats.ToList().FindIndex(seat => seat.Is(Session.Player));
        var rest = seats.Where((_, seat) => seat != mine);
        return isCouples ? [.. rest.OrderBy(seat => seat != seats[(mine + 2) % 4])] : [.. rest];
    }

    DisplayObject SeatAt(int index) => index == 0 ? me.Object : others[index - 1].Object;

    void ShowMe() => me.BindPlayer(Session.Player!);

    static float PlaceOf(int index, int count) => (index - (count - 1) / 2f) * Step;

    void PlaceMarks(int count, bool isCouples, Func<float, float> ease)
    {
        for (int i = 0; i < marks.Count; i++)
        {
            marks[i].IsActive = isCouples ? i == 1 : i < count - 1;
            marks[i].X = PlaceOf(i, count) + Step / 2;
            marks[i].Scale = 0;
            marks[i].ScaleTo(1, 1, ease);
        }
    }
}

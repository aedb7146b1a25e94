/*
 * Fills and runs the result panel of an online match. Open has the panel loader bring up the panel
 * and passes the finish info to SetUp, which binds the players to seats, shows the coins and
 * decides whether sharing is offered. After that the view answers its buttons, and passes a
 * message to the seat whose bound player sent it.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>The result of an online match, with buttons to play again or leave.</summary>
public sealed class MatchSummaryResultView : View
{
    public const string RESOURCES_NAME = "Game/Match Summary Result Panel";
    public const float PLAYER_POS_Y_1 = 86, PLAYER_POS_Y_2 = -118;

    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public MatchManager MatchManager { get; set; } = null!;
    [Inject] public IMatchScore Score { get; set; } = null!;
    [Inject] public ISceneController SceneController { get; set; } = null!;
    [Inject] public IFacebookGateaway Facebook { get; set; } = null!;

    /// <summary>The places of the players in the order of the result.</summary>
    public required IReadOnlyList<PlayerSummaryInfoView> Seats { get; init; }
    public required LocalizedText CoinsTitle { get; init; }
    public required Label CoinsLabel { get; init; }
    public required DisplayObject RematchButton { get; init; }
    public required DisplayObject ShareButton { get; init; }

    /// <summary>Called when the player asks for a rematch.</summary>
    public Action? RematchAsked { get; set; }

    public static void Open(IPanelLoader panelLoader, MatchFinishInfo info) =>
        panelLoader.GoAndBlockMe<MatchSummaryResultView>(new BouncePanelLoaderModel(RESOURCES_NAME)).SetUp(info);

    public void PlayAgain() => SceneController.Go(LobbyScenes.CustomVenue);

    /// <summary>
    /// Does nothing while RematchAsked is null.
    /// </summary>
    public void Rematch() => RematchAsked?.Invoke();

    /// <summary>Shows a message of one of the players.</summary>
    public void Say(Player player, string text) =>
        Seats.FirstOrDefault(seat => player.Is(seat.Player))?.Say(text);

    public void GoToHome() => SceneController.Go(LobbyScenes.Home);

    public void ShareOnFacebook() => Facebook.Share(new FacebookShareWin());

    void SetUp(MatchFinishInfo info)
    {
        // Must come before SetCallback, or the new callback would be cleared too.
        PanelLoader.ClearBufferAndCallback();
        PanelLoader.SetCallback(GoToHome);
        // BindPlayer activates its seat again, so a seat without a player stays hidden.
        foreach (var seat in Seats) seat.Object.IsActive = false;
        // Runs on through both loops, so the players in first position take the first seats. After
        // a draw both come from the first loop.
        int next = 0;
        foreach (var player in info.MatchResult.FirstPositionPlayers) Bind(player, 1);
        foreach (var player in info.MatchResult.SecondPositionPlayers) Bind(player, 2);
        if (info.MatchResult.IsDraw()) CoinsTitle.Text = () => Trans.Winner.COINS_BACK;
        // Needs a player in the session, unlike the check for sharing below.
        CoinsLabel.Text = MyUtils.NumberToPoints(info.GetEarnings(Session.Player!).Coins);
        ShareButton.IsActive = Facebook.CanShare && info.HasWon(Session.Player);
        MatchManager.NoteResultShown();

        void Bind(GamePlayer player, int place)
        {
            // Uses next before the following line raises it: the first player gets the upper
            // place, the second the lower. The layout supplies two seats, so a third player would
            // be out of range.
            Seats[next].Object.Y = next == 0 ? PLAYER_POS_Y_1 : PLAYER_POS_Y_2;
            Seats[next++].BindPlayer(player, place, info.GetEarnings(player).Points, Score.ScoreOf(player));
        }
    }
}

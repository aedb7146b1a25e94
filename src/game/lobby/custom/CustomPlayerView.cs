/*
 * Connects the seats on the screen with the players of the offline match. Init shows as many seats
 * as the mode has places, sets each to a person or the computer and calls SeatPlayers, which
 * writes the choice into the match and shows the resulting avatars. Later choices run SeatPlayers
 * again, and Submit launches the match as it then stands. A match with a players mode has to be
 * set up before the scene starts.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>Lets the player choose for each seat of an offline match whether a person or the computer plays.</summary>
public sealed class CustomPlayerView(
    IReadOnlyList<CustomSeatView> seats, IReadOnlyList<DisplayObject> marks, LocalizedText title, HomeButtonView home) : View
{
    [Inject] public ApplicationConfiguration AppConfig { get; set; } = null!;
    [Inject] public MatchSessionConfigurator Matches { get; set; } = null!;
    [Inject] public OfflineMatchStarter OfflineMatches { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        PanelLoader.SetBaseDisplayObject(Object);
        PanelLoader.SetCallback(home.OnPressHome);
        if (!AppConfig.IsEnabledCustomPlayers())
        {
            // The scene is skipped. The player doesn't see it, because the curtain stays closed.
            Matches.SetNoConfigurableOfflinePlayerConfig();
            OfflineMatches.Launch();
            return;
        }
        var (mode, last) = (Matches.GetMatch()!.PlayersMode!, Matches.GetMatch()!.Players);
        if (mode.GetNumberPlayers() == 2) title.Text = () => Trans.CustomPlayers.CUSTOM_PLAYER_SUB_TITTLE_2P;
        // With three players the seats go to -318, 0 and 318 and the marks to -160 and 160, so the
        // fourth seat and the third mark are hidden below.
        float[] places = Seating.Places(mode), between = Seating.PlacesBetween(mode);
        for (int i = 0; i < seats.Count; i++)
        {
            seats[i].Object.IsActive = i < places.Length;
            if (i < places.Length) seats[i].Object.X = places[i];
            // A match that already has players keeps their kinds. Without them the first seat is a
            // person's and the others are the computer's.
            seats[i].IsComputer = i < last.Count ? last[i].IsCpu() : i > 0;
        }
        for (int i = 0; i < marks.Count; i++)
        {
            marks[i].IsActive = i < between.Length;
            if (i < between.Length) marks[i].X = between[i];
        }
        SeatPlayers();
    }

    /// <summary>Fills the seats as chosen, and shows the players.</summary>
    public void SeatPlayers()
    {
        // Hidden seats hold a choice too, but must not become players. Init therefore sets
        // IsActive before it calls this method.
        CustomSeatView[] taken = [.. seats.Where(seat => seat.Object.IsActive)];
        var config = new ConfigDefinition();
        foreach (var seat in taken) config.AddField(seat.CreateField());
        Matches.SetOfflinePlayerConfig(config);
        // The players are read after the configuration is set, so that the faces belong to the new
        // choice. Seats and players are paired by their order.
        foreach (var (seat, player) in taken.Zip(Matches.GetMatch()!.Players)) seat.Show(player.Avatar);
    }

    public void Submit() => OfflineMatches.Launch();
}

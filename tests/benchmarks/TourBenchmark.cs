using System.Diagnostics;
using System.Runtime;
using Microsoft.Extensions.Logging.Abstractions;
using Zorvanta.Desktop.Window;
using Zorvanta.Engine;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Slots;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Benchmarks;

/// <summary>
/// Goes through all screens as a player does, round after round, in a real window and in real time. Reports every frame that is
/// slow enough to notice, and the memory after each round.
/// </summary>
sealed class TourBenchmark : IDisposable
{
    /// <summary>The shortest frame that a player notices, in milliseconds: two refreshes of the screen.</summary>
    const double Hitch = 33;

    /// <summary>How long to stay on a screen, in seconds.</summary>
    const double Stay = 1;

    readonly GameWindow window = new GameWindow(NullLogger.Instance).Open("Tour benchmark");
    readonly OnlineGame game = new() { WaitsForServer = false };
    long frameBegan = Stopwatch.GetTimestamp();
    double usedBefore = ThreadTime.Milliseconds, compiledBefore;
    string place = "Start";
    int hitches, ownHitches;
    double longest;

    TourBenchmark() => game.Ticking += _ => EndFrame();

    public static void Run(bool quick)
    {
        using var tour = new TourBenchmark();
        tour.game.EnterAs("Anna");
        tour.game.Run(5);
        for (int round = 1; round <= (quick ? 2 : 20); round++)
        {
            (tour.hitches, tour.ownHitches, tour.longest) = (0, 0, 0);
            tour.WalkRound();
            // A pause, in which the game frees what it no longer needs.
            tour.game.Run(5);
            Console.WriteLine($"round {round}: {tour.hitches} frames over {Hitch} ms, {tour.ownHitches} of them by the game's "
                + $"own work; the longest {tour.longest:F0} ms; {Process.GetCurrentProcess().WorkingSet64 / 1_000_000} MB");
        }
    }

    public void Dispose()
    {
        game.Dispose();
        window.Dispose();
    }

    /// <summary>Shows the frame, and waits until the next one is due.</summary>
    void EndFrame()
    {
        window.ShowAtOnce(game.Stage);
        double took = Stopwatch.GetElapsedTime(frameBegan).TotalMilliseconds, used = ThreadTime.Milliseconds - usedBefore;
        // The published game is compiled in advance.
        double compiled = JitInfo.GetCompilationTime(currentThread: true).TotalMilliseconds;
        longest = Math.Max(longest, took);
        if (took > Hitch)
        {
            hitches++;
            if (used > Hitch) ownHitches++;
            Console.WriteLine($"  {game.Stage.Time,6:F1} s  {place}: {took:F0} ms, {used:F0} of them at work, "
                + $"{compiled - compiledBefore:F0} compiling");
        }
        double rest = Stage.FixedStep * 1000 - took;
        if (rest > 0) Thread.Sleep(TimeSpan.FromMilliseconds(rest));
        (frameBegan, usedBefore, compiledBefore) = (Stopwatch.GetTimestamp(), ThreadTime.Milliseconds, compiled);
    }

    void WalkRound()
    {
        AskToLeave();
        foreach (var panel in HomePlace.All.Where(game.Get<HomeMenu>().Has).Where(panel => panel != HomePlace.Slots))
            Visit(panel);
        PlaySlots();
        PlayMatch();
    }

    /// <summary>Opens the question whether to quit, behind which everything is blurred.</summary>
    void AskToLeave()
    {
        place = "Question";
        game.Press(Key.Escape);
        game.Run(Stay);
        GoHome();
    }

    void Visit(HomePlace panel)
    {
        place = panel.Text();
        game.Get<HomeMenu>().Open(panel);
        game.Run(Stay);
        // Not the tabs of the settings, because they change the language.
        DisplayObject[] tabs = panel == HomePlace.Settings ? [] :
        [
            .. game.Stage.Root.GetInTree<Tabs>().SelectMany(bar => bar.Object.Children)
                .Where(tab => tab.Name == "Tab" && tab.IsActiveInTree),
        ];
        foreach (var tab in tabs)
        {
            tab.Get<TouchArea>()!.Clicked!();
            game.Run(Stay / 2);
        }
        GoHome();
    }

    void PlaySlots()
    {
        place = "Slots";
        game.Get<HomeMenu>().Open(HomePlace.Slots);
        game.WaitFor(SlotsScenes.Home);
        game.Run(Stay);
        foreach (var theme in SlotsThemes.All)
        {
            place = $"Slots, {theme.Name}";
            game.Stage.Scene!.GetInTree<SlotsVenueCardView>().Single(card => card.Theme == theme).Enter();
            game.RunUntil(() => game.Scene != SlotsScenes.Home, "venue");
            game.WaitFor(game.Scene);
            game.Run(Stay);
            game.Press(Key.Enter);
            game.Run(Stay * 2);
            place = "Slots";
            game.Get<ISceneController>().Go(SlotsScenes.Home);
            game.RunUntil(() => game.Scene == SlotsScenes.Home, "way back");
            game.WaitFor(SlotsScenes.Home);
            game.Run(Stay);
        }
        GoHome();
    }

    void PlayMatch()
    {
        place = "Way to a match";
        game.Stage.Scene!.GetInTree<HomeView>().Single().PlayOffline();
        game.WaitFor(LobbyScenes.CustomMatch);
        game.Run(Stay);
        game.Click(Trans.Buttons.PLAY);
        place = "Match";
        game.WaitFor(MatchScenes.Match);
        game.Run(Stay);
        game.MoveTo(-100, 0);
        game.Drag(-300, 0);
        game.Run(Stay * 3);
        GoHome();
    }

    void GoHome()
    {
        place += ", way home";
        if (game.Scene == LobbyScenes.Home)
        {
            for (int i = 0; i < 5 && !game.Get<IPanelLoader>().IsBufferEmpty(); i++)
            {
                game.Press(Key.Escape);
                game.Run(0.5);
            }
        }
        else
        {
            game.Get<ISceneController>().Go(LobbyScenes.Home);
            game.RunUntil(() => game.Scene == LobbyScenes.Home, "way home");
            game.WaitFor(LobbyScenes.Home);
        }
        game.Run(Stay);
    }
}

using System.Diagnostics;
using System.Runtime.InteropServices;
using Microsoft.Extensions.Logging;
using Microsoft.Extensions.Logging.Console;
using SkiaSharp;
using Zorvanta.Contract;
using Zorvanta.Desktop;
using Zorvanta.Desktop.Sound;
using Zorvanta.Desktop.Window;
using Zorvanta.Engine;
using Zorvanta.Engine.Localization;
using Zorvanta.Engine.Resources;
using Zorvanta.Engine.Text;
using Zorvanta.Game;
using Zorvanta.Game.Ui;

Terminal.Join();
if (args is ["--help" or "-h" or "-?"])
{
    Console.WriteLine($"The settings, on the command line or in settings.json:{Environment.NewLine}{Settings.Help}");
    return 0;
}

// If the console is blocked, log lines are dropped instead of delaying the game.
using var logging = LoggerFactory.Create(builder => builder
    .AddConsole(console => console.QueueFullMode = ConsoleLoggerQueueFullMode.DropWrite)
    .AddSimpleConsole(line => line.SingleLine = true));
var log = logging.CreateLogger("Zorvanta");
try
{
    // Opening a window takes the system a while. Other threads use that time for other slow work: for the first text, the
    // graphics library searches all fonts of the system.
    _ = Task.Run(() => TextLayout.Measure("Zorvanta", new TextStyle(24)));
    var reading = Task.Run(() => Settings.Read(args));
    using var isShown = new ManualResetEventSlim();
    using var window = new GameWindow(log);
    using var sound = new Loudspeakers(log);
    var machine = new DesktopMachine(window);
    // A system shutdown, or the end of the program or its terminal, has the same effect as closing the window.
    using var termination = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
    using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, End);
    using var interruption = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
    using var sessionEnd = OperatingSystem.IsWindows() ? new SessionEnd(machine.Quit) : null;
    var settings = reading.GetAwaiter().GetResult();
    var starting = Task.Run(StartGame);
    window.Open("Zorvanta");
    var start = ShowStart();
    isShown.Set();
    (var stage, Trans.Localizer, var ownServer) = GameWindow.WaitFor(starting);
    using var server = ownServer;
    stage.ScreenPictures.TakeOver(start.ScreenPictures);
    start.Dispose();
    var icon = Task.Run(PaintIcon);
    window.Run(stage, () => machine.HasQuit, () =>
    {
        sound.Advance();
        if (icon is not { IsCompleted: true }) return;
        using (var picture = icon.GetAwaiter().GetResult())
            if (picture != null) window.SetIcon(picture);
        icon = null;
    });
    stage.Dispose();
    return 0;

    void End(PosixSignalContext signal)
    {
        // While a notice is open, the main loop isn't running to notice that the game has quit, so the signal ends the program.
        signal.Cancel = !Notice.IsOpen;
        machine.Quit();
    }

    // Shows a picture while the game is starting.
    Stage ShowStart()
    {
        var stage = CreateStage();
        ZorvantaGame.ShowStart(stage, settings);
        window.ShowStill(stage);
        return stage;
    }

    Stage CreateStage() => new(new StageServices(TimeProvider.System, log, FolderAssets.BesideProgram, sound, machine));

    (Stage Stage, Localizer Texts, LocalServer? Server) StartGame()
    {
        var stage = CreateStage();
        // If no server is named, the game brings its own.
        var server = settings.ServerName.Length > 0
            ? null : new LocalServer(settings.DataFolder, TimeProvider.System, log);
        try
        {
            ZorvantaGame.Start(stage, settings, server == null ? [] : [server]);
        }
        catch
        {
            // The player may start the game again while the error message is still open.
            server?.Dispose();
            throw;
        }
        // The game runs here until the window shows a picture. Meanwhile it logs the player in.
        stage.PaintingTime.IsLimited = true;
        for (long before = Stopwatch.GetTimestamp(); !isShown.Wait(1);)
        {
            long now = Stopwatch.GetTimestamp();
            stage.Advance(Stopwatch.GetElapsedTime(before, now).TotalSeconds);
            before = now;
        }
        return (stage, Trans.Localizer, server);
    }

    // Runs during the first frames, because the first picture read from a file takes by far the longest.
    static SKBitmap? PaintIcon()
    {
        using var file = FolderAssets.BesideProgram.Open("pictures/program/icon.svg");
        if (file == null) return null;
        var pixels = new SKBitmap(new SKImageInfo(64, 64, SKColorType.Rgba8888));
        using var canvas = new SKCanvas(pixels);
        Picture.FromSvg(file).Draw(canvas, pixels.Info.Rect);
        return pixels;
    }
}
catch (Exception error)
{
    string asked = Settings.LanguageOf(args);
    Notice.Show(Notice.Explain(error, asked.Length > 0 ? asked : DesktopMachine.SystemLanguage, OwnFiles.Home));
    return 2;
}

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

// Lines that nobody reads are dropped: the game waits for no one.
using var logging = LoggerFactory.Create(builder => builder
    .AddConsole(console => console.QueueFullMode = ConsoleLoggerQueueFullMode.DropWrite)
    .AddSimpleConsole(line => line.SingleLine = true));
var log = logging.CreateLogger("Zorvanta");
try
{
    // The system takes a while to open a window. Other threads do meanwhile what else takes time: the first text makes the
    // graphics library look through all fonts of the system.
    _ = Task.Run(() => TextLayout.Measure("Zorvanta", new TextStyle(24)));
    var reading = Task.Run(() => Settings.Read(args));
    using var isShown = new ManualResetEventSlim();
    using var window = new GameWindow(log);
    using var sound = new Loudspeakers(log);
    var machine = new DesktopMachine(window);
    // The system shuts down, or somebody ends the program or its terminal: the same as closing the window.
    using var termination = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
    using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, End);
    using var interruption = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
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
        // While a notice waits for the player, nobody sees that the game has quit.
        signal.Cancel = !Notice.IsOpen;
        machine.Quit();
    }

    // A picture to look at while the game gets ready.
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
        // With no other server named, the game brings its own.
        var server = settings.ServerName.Length > 0
            ? null : new LocalServer(settings.DataFolder, TimeProvider.System, log);
        try
        {
            ZorvantaGame.Start(stage, settings, server == null ? [] : [server]);
        }
        catch
        {
            // He may start the game again while he still reads what was wrong.
            server?.Dispose();
            throw;
        }
        // It lives on here until there is something to see, and logs the player in.
        stage.PaintingTime.IsLimited = true;
        for (long before = Stopwatch.GetTimestamp(); !isShown.Wait(1);)
        {
            long now = Stopwatch.GetTimestamp();
            stage.Advance(Stopwatch.GetElapsedTime(before, now).TotalSeconds);
            before = now;
        }
        return (stage, Trans.Localizer, server);
    }

    // Beside the first frames: the first picture read from a file is by far the slowest.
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

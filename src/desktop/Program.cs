using Microsoft.Extensions.Logging;
using Microsoft.Extensions.Logging.Console;
using Zorvanta.Desktop;
using Zorvanta.Desktop.Sound;
using Zorvanta.Desktop.Window;
using Zorvanta.Engine;
using Zorvanta.Engine.Resources;
using Zorvanta.Game;
using Zorvanta.Game.Kernel;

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
    var settings = Settings.Read(args);
    using var window = new GameWindow("Zorvanta", log);
    using var sound = new Loudspeakers(log);
    var machine = new DesktopMachine(window);
    var stage = new Stage(new StageServices(TimeProvider.System, log, FolderAssets.BesideProgram, sound, machine));
    if (stage.Atlases.Find("program", "icon") is { } icon) window.SetIcon(icon);
    // With no other server named, the game brings its own.
    Subsystem[] server = settings.ServerName.Length > 0 ? [] : [new LocalServer(settings.DataFolder, TimeProvider.System, log)];
    ZorvantaGame.Start(stage, settings, server);
    window.Run(stage, () => machine.HasQuit, sound.Advance);
    stage.Root.Destroy();
    return 0;
}
catch (Exception error) when (error is StartException or IOException or InvalidDataException or UnauthorizedAccessException)
{
    // Something outside of the program: a setting, a file that is missing or broken, a folder that can't be written.
    Console.Error.WriteLine(error.Message);
    return 2;
}

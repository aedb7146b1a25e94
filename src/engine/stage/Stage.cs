using Microsoft.Extensions.Logging;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Engine.Resources;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Engine;

/// <summary>
/// What a game is shown on. The host, a window or a test, owns the clock: it calls <see cref="Advance"/> for the time that has
/// passed and <see cref="Draw"/> when it wants to see the result. Everything runs inside these two calls, on one thread.
/// </summary>
public sealed partial class Stage : IDisposable
{
    public const double FixedStep = 1.0 / 60;

    // After a stall the game goes on from where it was instead of racing through the lost time.
    const double LongestFrame = 0.25;

    // After a heavy frame a movement goes on from where it was seen.
    const double LongestTweenStep = 1.0 / 30;

    readonly ComponentHooks hooks;
    double time, stepsDue;

    public Stage(StageServices services)
    {
        Services = services;
        hooks = new ComponentHooks(this);
        Input = new StageInput(this);
        Tweens = new TweenRunner(this);
        Atlases = new Atlases(services.Assets, services.Log);
        FramePictures = new FramePictures(this);
        ScreenPictures = new ScreenPictures(this);
        PaintingTime.PutOff += () => Look.Change(ground.Place);
        Root.Add(new Panel());
        Root.Enter(this);
        Kept = Root.Add(new DisplayObject("Kept"));
    }

    public StageServices Services { get; }
    public ILogger Log => Services.Log;
    public StageInput Input { get; }
    public TweenRunner Tweens { get; }
    public Atlases Atlases { get; }
    public ScreenPictures ScreenPictures { get; }
    public ScreenSize Screen { get; set; } = new(1280, 720);

    /// <summary>Game time in seconds.</summary>
    public double Time
    {
        get
        {
            // What is drawn by the time looks different in the next frame.
            if (isDrawing) Look.Change(ground.Place);
            return time;
        }
    }

    /// <summary>Frames since the start.</summary>
    public long Frame { get; private set; }

    public DisplayObject Root { get; } = new("Stage");

    /// <summary>The parent of what outlives the scenes.</summary>
    public DisplayObject Kept { get; }

    /// <summary>The first context started on the stage; all later ones join it.</summary>
    public Context? RootContext { get; internal set; }

    /// <summary>
    /// The game's timers. They come first in a frame, so what is armed in one frame runs in the next at the earliest.
    /// </summary>
    public event Action<double>? TimersDue;

    /// <summary>Lets the game live through some seconds of real time, as one frame.</summary>
    public void Advance(double seconds)
    {
        seconds = Math.Clamp(seconds, 0, LongestFrame);
        Frame++;
        time += seconds;
        try { TimersDue?.Invoke(seconds); }
        catch (Exception error) { Report(error); }
        BeginDueStart();
        LoadDueScene();
        Input.BeginFrame();
        hooks.Start();

        // A frame that comes a little early gets its step all the same: frames are never quite even, and balls would jerk if
        // some of them showed no step and others two.
        for (stepsDue += seconds; stepsDue >= 0.75 * FixedStep; stepsDue -= FixedStep) hooks.FixedStep();

        hooks.Update((float)seconds);
        Tweens.Advance((float)Math.Min(seconds, LongestTweenStep));
        hooks.LateUpdate();
        Arrange();
    }

    /// <summary>Runs a callback of the game; one that fails is reported and ends nothing else.</summary>
    public void Guard(Action callback)
    {
        try
        {
            callback();
        }
        catch (Exception error)
        {
            Report(error);
        }
    }

    /// <summary>Takes everything off the stage, for good.</summary>
    public void Dispose()
    {
        Root.Destroy();
        ground.Clear();
        Atlases.Pages.Clear();
        ScreenPictures.Clear();
    }

    internal void Report(Exception error) => Log.LogError(error, "{Message}", error.Message);

    internal void Register(Component component)
    {
        hooks.Add(component);
        if (component is Camera camera) AddCamera(camera);
    }
}

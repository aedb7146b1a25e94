using Microsoft.Extensions.Logging;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Engine.Resources;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Engine;

/// <summary>
/// Runs and shows a game. The host, a window or a test, controls the time: it calls <see cref="Advance"/> with the time that has
/// passed and <see cref="Draw"/> to see the result. Everything runs inside these two calls, on one thread.
/// </summary>
public sealed partial class Stage : IDisposable
{
    public const double FixedStep = 1.0 / 60;

    // After a longer interruption, the game continues where it was instead of catching up.
    const double LongestFrame = 0.25;

    // After a slow frame, movements continue from where they were last seen.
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
            // Something that uses the time while drawing looks different in each frame.
            if (isDrawing) Look.Change(ground.Place);
            return time;
        }
    }

    /// <summary>The number of frames since the start.</summary>
    public long Frame { get; private set; }

    public DisplayObject Root { get; } = new("Stage");

    /// <summary>The parent of objects that outlive the scenes.</summary>
    public DisplayObject Kept { get; }

    /// <summary>The first context on the stage. All later ones can use its shared services.</summary>
    public Context? RootContext { get; internal set; }

    /// <summary>
    /// Raised for the game's timers. They run first in a frame, so a timer started in one frame fires in the next at the
    /// earliest.
    /// </summary>
    public event Action<double>? TimersDue;

    /// <summary>Runs one frame of the game, in which some seconds of real time have passed.</summary>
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

        // A frame that comes slightly early still gets its step. Frame times vary a little, and balls would jerk if some frames
        // had no step and others two.
        for (stepsDue += seconds; stepsDue >= 0.75 * FixedStep; stepsDue -= FixedStep) hooks.FixedStep();

        hooks.Update((float)seconds);
        Tweens.Advance((float)Math.Min(seconds, LongestTweenStep));
        hooks.LateUpdate();
        Arrange();
    }

    /// <summary>Runs a callback of the game, and reports its errors instead of throwing them.</summary>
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

    /// <summary>Removes everything from the stage for good.</summary>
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

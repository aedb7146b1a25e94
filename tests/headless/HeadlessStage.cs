using SkiaSharp;
using Zorvanta.Engine;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Engine.Resources;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Headless;

/// <summary>
/// A stage without a window, with a clock, a mouse and keys of its own. Time passes only when the test lets it, as fast as
/// the machine can. Disposing it throws when the game has logged an error that the test did not take.
/// </summary>
public class HeadlessStage : IDisposable
{
    readonly ErrorLog log = new();

    /// <param name="clock">The clock of another stage, to share its time.</param>
    public HeadlessStage(IAssets? assets = null, int width = 1280, int height = 720, ManualClock? clock = null)
    {
        Clock = clock ?? new ManualClock();
        Audio = new SilentAudio(Clock);
        var services = new StageServices(Clock, log, assets ?? FolderAssets.BesideProgram, Audio, Machine)
        {
            Random = new Random(1),
        };
        Stage = new Stage(services) { Screen = new ScreenSize(width, height) };
    }

    public Stage Stage { get; }
    public ManualClock Clock { get; }
    public SilentAudio Audio { get; }
    public HeadlessMachine Machine { get; } = new();
    public IEnumerable<string> Warnings => log.Warnings;

    /// <summary>Raised before each frame, for what shares the clock, such as a server in the same process.</summary>
    public event Action<double>? Ticking;

    public bool ExpectsErrors { get; set; }
    public IEnumerable<string> Errors => log.Errors;

    /// <summary>Lets frames of a sixtieth of a second pass.</summary>
    public void Run(double seconds)
    {
        for (int frames = (int)Math.Max(1, Math.Round(seconds / Stage.FixedStep)); frames > 0; frames--) Tick();
    }

    /// <summary>Lets time pass until the condition holds. Fails if that takes too long.</summary>
    public void RunUntil(Func<bool> condition, string what, double atMost = 60)
    {
        for (double passed = 0; !condition(); passed += Stage.FixedStep)
        {
            if (passed > atMost) throw new TimeoutException($"After {atMost} s of game time: no {what}.");
            Tick();
        }
    }

    /// <summary>Lets time pass until the music plays. It is composed on another thread, in real time.</summary>
    public void WaitForMusic(string name)
    {
        bool isPlaying = SpinWait.SpinUntil(() =>
        {
            Run(0.02);
            return Audio.Playing.Contains(name);
        }, TimeSpan.FromMinutes(1));
        if (!isPlaying) throw new TimeoutException($"The music \"{name}\" doesn't begin.");
    }

    /// <summary>Moves the mouse to a point of the stage, in UI units from the middle.</summary>
    public void MoveTo(float x, float y)
    {
        var screen = Stage.Screen;
        Stage.Input.MovePointer(screen.Width / 2f + x / screen.UnitsPerPixel, screen.Height / 2f - y / screen.UnitsPerPixel);
        Tick();
    }

    public void MoveTo(DisplayObject target)
    {
        var at = MiddleOf(target);
        MoveTo(at.X, at.Y);
    }

    public void Press()
    {
        Stage.Input.PressPointer();
        Tick();
    }

    public void Release()
    {
        Stage.Input.ReleasePointer();
        Tick();
    }

    /// <summary>Clicks an object where a player would; fails when something else is in the way there.</summary>
    public void Click(DisplayObject target)
    {
        MoveTo(target);
        var there = Stage.Input.Hovered?.Object;
        if (!AreOne(target, there))
            throw new InvalidOperationException($"{target} can't be clicked: {there?.ToString() ?? "nothing"} is there.");
        Press();
        Release();
    }

    /// <summary>Clicks the button or row with this text.</summary>
    public void Click(string caption)
    {
        var buttons = ButtonsSaying(caption);
        if (buttons.Count == 0)
        {
            string texts = string.Join(" | ", Labels(label => label.Text.Length > 0).Select(label => label.Text));
            throw new InvalidOperationException($"Nothing to click says \"{caption}\". On the screen: {texts}");
        }
        // The same text may also be under an open panel.
        Click(buttons.Find(IsFree) ?? buttons[^1]);
    }

    /// <summary>Whether a button with this text is visible and enabled, and nothing covers it.</summary>
    public bool CanClick(string caption) => ButtonsSaying(caption).Exists(IsFree);

    /// <summary>Clicks where this text is, even if something covers it at the last moment.</summary>
    public void ClickAt(string caption)
    {
        MoveTo(ButtonsSaying(caption).First(IsFree));
        Press();
        Release();
    }

    /// <summary>Whether a text can be read on the screen, alone or within a longer one.</summary>
    public bool Reads(string text) => Labels(label => label.Text.Contains(text)).Any()
        || Stage.Root.GetInTree<TextInput>().Any(field => field.IsShown && field.Text.Contains(text));

    public void WaitToRead(string text, double atMost = 15) => RunUntil(() => Reads(text), $"text \"{text}\"", atMost);

    /// <summary>Replaces the text in the field with this placeholder by typing.</summary>
    public void Fill(string placeholder, string text)
    {
        var field = Stage.Root.GetInTree<TextInput>().LastOrDefault(field => field.IsShown && field.Placeholder == placeholder)
            ?? throw new InvalidOperationException($"No field is called \"{placeholder}\".");
        Click(field.Object);
        field.Text = "";
        Type(text);
    }

    /// <summary>Drags from where the mouse is, in a number of even moves.</summary>
    public void Drag(float toX, float toY, int moves = 12)
    {
        var from = Stage.Input.Pointer;
        Press();
        for (int i = 1; i <= moves; i++) MoveTo(from.X + (toX - from.X) * i / moves, from.Y + (toY - from.Y) * i / moves);
        Release();
    }

    public void Type(string text)
    {
        Stage.Input.TypeText(text);
        Tick();
    }

    public void Press(Key key)
    {
        Stage.Input.PressKey(key);
        Tick();
    }

    public SKImage Draw()
    {
        using var surface = SKSurface.Create(new SKImageInfo(Stage.Screen.Width, Stage.Screen.Height));
        Stage.Draw(surface);
        return surface.Snapshot();
    }

    public void SavePng(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var image = Draw();
        using var pixels = image.PeekPixels();
        // Prefers speed to small files, because tests save many pictures.
        using var data = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 1))!;
        using var file = File.Create(path);
        data.SaveTo(file);
    }

    public virtual void Dispose()
    {
        Stage.Dispose();
        if (!ExpectsErrors && log.Errors.Any())
            throw new InvalidOperationException("The game logged errors:\n" + string.Join("\n", log.Errors));
    }

    static SKPoint MiddleOf(DisplayObject target) => target.ToStage.MapPoint(
        target.Widget is { } widget ? new SKPoint(widget.Box.MidX, widget.Box.MidY) : SKPoint.Empty);

    static bool AreOne(DisplayObject target, DisplayObject? there) =>
        there != null && (there.Ancestors().Contains(target) || target.Ancestors().Contains(there));

    bool IsFree(DisplayObject button) =>
        button.Get<TouchArea>()!.IsEnabled && AreOne(button, Stage.Find(MiddleOf(button))?.Object);

    List<DisplayObject> ButtonsSaying(string caption) =>
    [
        .. Labels(label => label.Text == caption)
            .Select(label => label.Object.Ancestors().FirstOrDefault(node => node.Get<TouchArea>() is { Clicked: not null }))
            .OfType<DisplayObject>(),
    ];

    IEnumerable<Label> Labels(Func<Label, bool> counts) =>
        Stage.Root.GetInTree<Label>().Where(label => label.IsShown && counts(label)
            && label.Object.Ancestors().All(node => node.Alpha > 0.05f));

    void Tick()
    {
        Clock.Advance(Stage.FixedStep);
        Ticking?.Invoke(Stage.FixedStep);
        Stage.Advance(Stage.FixedStep);
    }
}

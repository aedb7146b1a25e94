using Microsoft.Extensions.Logging;
using SDL;
using SkiaSharp;
using Zorvanta.Engine;
using Zorvanta.Game.Ui;
using static SDL.SDL3;

namespace Zorvanta.Desktop.Window;

/// <summary>The program's window: it shows a stage in real time and tells it what the player does.</summary>
sealed unsafe class GameWindow : IDisposable
{
    const int Width = 1280, Height = 720;

    // The window opens in the middle of the screen, and the system puts its title above it.
    const int Title = 40;

    // What moves slowly looks the same for a few frames.
    const int FramesToRest = 12;

    readonly ILogger log;
    readonly InputEvents events = new();
    SDL_Window* window;
    IWindowCanvas? canvas;
    string scene = "";
    double tidyAt;
    int collectionsLeft;

    public GameWindow(ILogger log)
    {
        this.log = log;
        NativeMemory.KeepLittle();
    }

    IWindowCanvas Canvas => canvas ?? throw new InvalidOperationException("The window is not open yet.");

    /// <summary>How large the window begins, with its frame inside the room that the system leaves.</summary>
    /// <param name="density">Where the system counts a window in pixels, a dense screen needs more of them.</param>
    public static float FirstScale(float density, float roomWidth, float roomHeight)
    {
        density = Math.Max(1, density);
        return Math.Min(density, Math.Min(roomWidth / Width, (roomHeight - 2 * Title * density) / Height));
    }

    /// <summary>Opens the window, which takes the system a while.</summary>
    public GameWindow Open(string title)
    {
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw CantOpen();
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        // Without OpenGL the renderer replaces the window, and a visible one would lose its place.
        const SDL_WindowFlags flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY
            | SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        var screen = SDL_GetPrimaryDisplay();
        SDL_Rect room;
        if (!SDL_GetDisplayUsableBounds(screen, &room)) room = new() { w = int.MaxValue, h = int.MaxValue };
        float scale = FirstScale(SDL_GetDisplayContentScale(screen), room.w, room.h);
        int width = (int)(Width * scale), height = (int)(Height * scale);
        window = SDL_CreateWindow(title, width, height, flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (window == null) window = SDL_CreateWindow(title, width, height, flags);
        if (window == null) throw CantOpen();
        float least = Math.Max(1, scale);
        SDL_SetWindowMinimumSize(window, (int)(800 * least), (int)(480 * least));
        canvas = OpenCanvas();
        SDL_ShowWindow(window);
        SDL_StartTextInput(window);
        return this;
    }

    /// <summary>Nobody sees the window. The display may sleep then, but not while somebody thinks about a shot.</summary>
    public bool IsInBackground
    {
        get;
        private set
        {
            field = value;
            if (value) SDL_EnableScreenSaver();
            else SDL_DisableScreenSaver();
        }
    }

    /// <summary>How often the stage has been drawn.</summary>
    public int Drawings { get; private set; }

    public void SetIcon(SKBitmap pixels)
    {
        const SDL_PixelFormat format = SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888;
        var surface = SDL_CreateSurfaceFrom(pixels.Width, pixels.Height, format, pixels.GetPixels(), pixels.RowBytes);
        SDL_SetWindowIcon(window, surface);
        SDL_DestroySurface(surface);
    }

    /// <summary>Draws one frame as fast as the machine can, without waiting for the screen.</summary>
    public void ShowAtOnce(Stage stage)
    {
        SDL_GL_SetSwapInterval(0);
        stage.PaintingTime.IsLimited = true;
        TidyUp(stage);
        if (!stage.IsSceneNew) Canvas.Show(stage);
    }

    /// <summary>Shows one picture, for as long as nothing else is shown.</summary>
    public void ShowStill(Stage stage)
    {
        Fit(stage);
        stage.Advance(0);
        Canvas.Show(stage);
        log.LogInformation("The first picture is on the screen");
    }

    /// <summary>Waits for work on another thread. A window that listens to nobody for seconds is taken for dead.</summary>
    public static T WaitFor<T>(Task<T> work)
    {
        while (Task.WaitAny([work], 10) < 0) SDL_PumpEvents();
        return work.GetAwaiter().GetResult();
    }

    /// <summary>Shows the stage until the player closes the window or the game quits.</summary>
    public void Run(Stage stage, Func<bool> hasQuit, Action beforeFrame)
    {
        var pace = new FramePace();
        using var cursors = new Cursors();
        int stillFrames = 0;
        string shown = "";
        stage.PaintingTime.IsLimited = true;
        using var held = new HeldWindow(() => Show(pace.Next(isInBackground: false, isStill: false)));
        while (!hasQuit())
        {
            double passed = pace.Next(IsInBackground, isStill: stillFrames > FramesToRest);
            SDL_Event happened;
            while (SDL_PollEvent(&happened))
                if (!Handle(happened, stage)) return;
            held.Rethrow();
            Show(passed);
        }

        void Show(double passed)
        {
            Fit(stage);
            beforeFrame();
            stage.Advance(passed);
            TidyUp(stage);
            cursors.Show(stage.Input.Hovered);
            stillFrames = stage.Look.HasChanged ? 0 : stillFrames + 1;
            if (IsInBackground || stillFrames > 0 || stage.IsSceneNew) return;
            Canvas.Show(stage);
            Drawings++;
            if (stage.SceneName == shown) return;
            shown = stage.SceneName;
            log.LogInformation("{Scene} is on the screen", shown);
        }
    }

    public void Dispose()
    {
        canvas?.Dispose();
        if (window != null) SDL_DestroyWindow(window);
        SDL_Quit();
    }

    /// <summary>
    /// A scene that goes and one that comes leave tens of megabytes behind, their music above all, which would lie about for
    /// long. Other threads give them back while the game goes on; what one collection finds free, the next returns.
    /// </summary>
    void TidyUp(Stage stage)
    {
        const double settling = 2, pause = 0.5;
        const int collections = 3;
        if (stage.SceneName != scene) (scene, tidyAt, collectionsLeft) = (stage.SceneName, stage.Time + settling, collections);
        if (collectionsLeft == 0 || stage.Time < tidyAt) return;
        tidyAt = stage.Time + pause;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        if (--collectionsLeft == 0) Task.Run(NativeMemory.GiveBackWhatIsFree);
    }

    void Fit(Stage stage)
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        stage.Screen = new ScreenSize(Math.Max(1, width), Math.Max(1, height));
    }

    bool Handle(in SDL_Event happened, Stage stage)
    {
        // Whatever happened to the window, its picture may be gone.
        if (happened.Type is >= SDL_EventType.SDL_EVENT_WINDOW_FIRST and <= SDL_EventType.SDL_EVENT_WINDOW_LAST)
            stage.Look.Change();
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                return false;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                stage.Input.CancelPress();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED or SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED:
                stage.Input.CancelPress();
                IsInBackground = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                IsInBackground = false;
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when IsFullScreenKey(happened.key):
                bool isFull = (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
                SDL_SetWindowFullscreen(window, !isFull);
                break;
            default:
                events.Handle(happened, stage.Input, SDL_GetWindowPixelDensity(window));
                break;
        }
        return true;
    }

    static bool IsFullScreenKey(SDL_KeyboardEvent key)
    {
        bool isAlt = (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0;
        return !key.repeat && (key.key == SDL_Keycode.SDLK_F11 || key.key == SDL_Keycode.SDLK_RETURN && isAlt);
    }

    static StartException CantOpen()
    {
        string reason = SDL_GetError() ?? "";
        return new(() => Trans.Vars(Trans.Start.no_window, ("reason", reason)));
    }

    IWindowCanvas OpenCanvas()
    {
        if (GpuCanvas.TryOpen(window) is { } gpu) return gpu;
        log.LogWarning("OpenGL is missing; the game draws without it, more slowly.");
        return new MemoryCanvas(window);
    }
}

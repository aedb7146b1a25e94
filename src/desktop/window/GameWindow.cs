using Microsoft.Extensions.Logging;
using SDL;
using SkiaSharp;
using Zorvanta.Engine;
using Zorvanta.Game.Ui;
using static SDL.SDL3;

namespace Zorvanta.Desktop.Window;

/// <summary>The program's window. It shows a stage in real time and passes the player's input on to it.</summary>
sealed unsafe class GameWindow : IDisposable
{
    const int Width = 1280, Height = 720;

    // The height of the title bar, which the system adds above the centred window.
    const int Title = 40;

    // The number of equal frames after which nothing seems to move. Slow movements can look the same for a few frames.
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

    /// <summary>
    /// The scale of the window's initial size, at which the window and its frame fit into the free area of the screen.
    /// </summary>
    /// <param name="density">The scale of the screen. Systems that measure windows in pixels need it for dense screens.</param>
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
        // Without OpenGL, SDL's renderer replaces the window, and a visible one would lose its position.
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

    /// <summary>
    /// Whether the window can't be seen. The screen saver is only enabled then, so that it doesn't start while a player is
    /// thinking.
    /// </summary>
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

    /// <summary>Draws one frame as fast as possible, without vertical sync.</summary>
    public void ShowAtOnce(Stage stage)
    {
        SDL_GL_SetSwapInterval(0);
        stage.PaintingTime.IsLimited = true;
        TidyUp(stage);
        if (!stage.IsSceneNew) Canvas.Show(stage);
    }

    /// <summary>Shows one picture, which stays until another is shown.</summary>
    public void ShowStill(Stage stage)
    {
        Fit(stage);
        stage.Advance(0);
        Canvas.Show(stage);
        log.LogInformation("The first picture is on the screen");
    }

    /// <summary>
    /// Waits for work on another thread while handling system events. Otherwise the system would report the window as not
    /// responding.
    /// </summary>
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
    /// After a change of scene, collects the memory of the old one: tens of megabytes, mostly music, that would otherwise stay
    /// allocated for long. This runs on other threads. The memory that one collection frees is returned to the system by the
    /// next.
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
        // Any event of the window may mean that its picture was lost.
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
                // Windows also exposes a window that it has just minimised. What is drawn there can be lost, and the kept picture
                // of the table would stay black.
                IsInBackground = (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0;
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

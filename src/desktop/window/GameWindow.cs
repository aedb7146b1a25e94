using System.Diagnostics;
using Microsoft.Extensions.Logging;
using SDL;
using SkiaSharp;
using Zorvanta.Engine;
using static SDL.SDL3;

namespace Zorvanta.Desktop.Window;

/// <summary>The program's window: it shows a stage in real time and tells it what the player does.</summary>
sealed unsafe class GameWindow : IDisposable
{
    // In the background the game lives on, slowly enough to leave the machine alone.
    const double BackgroundFrame = 1.0 / 20;

    readonly SDL_Window* window;
    readonly ILogger log;
    readonly InputEvents events = new();
    readonly IWindowCanvas canvas;

    public GameWindow(string title, ILogger log)
    {
        this.log = log;
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "0");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new InvalidOperationException($"No window can be opened here: {SDL_GetError()}");
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        const SDL_WindowFlags flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        window = SDL_CreateWindow(title, 1280, 720, flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (window == null) window = SDL_CreateWindow(title, 1280, 720, flags);
        if (window == null) throw new InvalidOperationException($"No window can be opened here: {SDL_GetError()}");
        SDL_SetWindowMinimumSize(window, 800, 480);
        SDL_StartTextInput(window);
        canvas = OpenCanvas();
    }

    public bool IsInBackground { get; private set; }

    public float Density => SDL_GetWindowDisplayScale(window) * 96;

    /// <summary>Draws one frame as fast as the machine can, without waiting for the screen.</summary>
    public void ShowAtOnce(Stage stage)
    {
        SDL_GL_SetSwapInterval(0);
        canvas.Show(stage);
    }

    /// <summary>Shows the stage until the player closes the window or the game quits.</summary>
    public void Run(Stage stage, Func<bool> hasQuit, Action<double> beforeFrame)
    {
        long last = Stopwatch.GetTimestamp();
        while (!hasQuit())
        {
            SDL_Event happened;
            while (SDL_PollEvent(&happened))
                if (!Handle(happened, stage))
                    return;

            int width, height;
            SDL_GetWindowSizeInPixels(window, &width, &height);
            stage.Screen = new ScreenSize(Math.Max(1, width), Math.Max(1, height));
            double passed = Stopwatch.GetElapsedTime(last).TotalSeconds;
            last = Stopwatch.GetTimestamp();
            beforeFrame(passed);
            stage.Advance(passed);
            if (!IsInBackground) canvas.Show(stage);

            double rest = (IsInBackground ? BackgroundFrame : Stage.FixedStep) - Stopwatch.GetElapsedTime(last).TotalSeconds;
            if (rest > 0) SDL_DelayPrecise((ulong)(rest * 1e9));
        }
    }

    public void Dispose()
    {
        canvas.Dispose();
        SDL_DestroyWindow(window);
        SDL_Quit();
    }

    bool Handle(in SDL_Event happened, Stage stage)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                return false;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED or SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED:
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

    static bool IsFullScreenKey(SDL_KeyboardEvent key) =>
        !key.repeat && (key.key == SDL_Keycode.SDLK_F11 || key.key == SDL_Keycode.SDLK_RETURN && (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0);

    IWindowCanvas OpenCanvas()
    {
        if (GpuCanvas.TryOpen(window) is { } gpu) return gpu;
        log.LogWarning("OpenGL is missing; the game draws without it, more slowly.");
        return new MemoryCanvas(window);
    }
}

using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using Zorvanta.Engine;
using static SDL.SDL3;

namespace Zorvanta.Desktop.Window;

/// <summary>Draws with OpenGL.</summary>
sealed unsafe class GpuCanvas : IWindowCanvas
{
    const uint Rgba8 = 0x8058, Renderer = 0x1F01;

    /// <summary>
    /// The size of Skia's cache on the graphics card, for letters, large pictures and the still background. If it is smaller, a
    /// large panel and the lobby below it replace each other's pictures, and each frame uploads them again.
    /// </summary>
    const long PicturesBytes = 8_000_000, FullScreens = 4;

    const long MillisecondsToForget = 10_000;

    readonly SDL_Window* window;
    readonly SDL_GLContextState* context;
    readonly GRContext gpu;

    /// <summary>
    /// Whether the next drawing can continue from the last one. Without a graphics card, Mesa draws on the processor and keeps
    /// the drawing when it copies it to the window. Graphics cards switch to another buffer each time.
    /// </summary>
    readonly bool keepsDrawing;
    GRBackendRenderTarget? target;
    SKSurface? surface;

    GpuCanvas(SDL_Window* window, SDL_GLContextState* context, GRContext gpu)
    {
        this.window = window;
        this.context = context;
        this.gpu = gpu;
        var name = (delegate* unmanaged<uint, byte*>)SDL_GL_GetProcAddress("glGetString");
        keepsDrawing = Marshal.PtrToStringUTF8((nint)name(Renderer))?.StartsWith("llvmpipe", StringComparison.Ordinal) == true;
    }

    public static GpuCanvas? TryOpen(SDL_Window* window)
    {
        var context = SDL_GL_CreateContext(window);
        if (context == null) return null;
        SDL_GL_SetSwapInterval(1);
        // GLX returns an address for any name, even for EGL functions, and Skia would call functions that don't exist.
        using var api = GRGlInterface.CreateOpenGl(
            name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name));
        if (api != null && GRContext.CreateGl(api) is { } gpu) return new GpuCanvas(window, context, gpu);
        SDL_GL_DestroyContext(context);
        return null;
    }

    public void Show(Stage stage)
    {
        var screen = stage.Screen;
        bool isNew = surface == null || target!.Width != screen.Width || target.Height != screen.Height;
        if (isNew)
        {
            bool isFirst = surface == null;
            surface?.Dispose();
            target?.Dispose();
            gpu.SetResourceCacheLimit(PicturesBytes + 4L * screen.Width * screen.Height * FullScreens);
            target = new GRBackendRenderTarget(screen.Width, screen.Height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
            surface = SKSurface.Create(gpu, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888)
                ?? throw new InvalidOperationException("The window can't be drawn on.");
            if (isFirst && keepsDrawing) DrawUnseen(surface, screen);
        }
        stage.Draw(surface!, isKept: keepsDrawing && !isNew);
        gpu.Flush();
        gpu.PurgeUnusedResources(MillisecondsToForget);
        SDL_GL_SwapWindow(window);
    }

    /// <summary>
    /// Mesa compiles a shader when it is first used, which would delay a frame of the first panel. This method uses those shaders
    /// before anything moves: it clears most of the window, draws its picture on another surface as for a blur, and draws a
    /// tinted picture between whole pixels.
    /// </summary>
    void DrawUnseen(SKSurface window, ScreenSize screen)
    {
        var canvas = window.Canvas;
        var linear = new SKSamplingOptions(SKFilterMode.Linear);
        using var other = SKSurface.Create(gpu, false, new SKImageInfo(5, 5));
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha(128) };
        using (var all = window.Snapshot())
        {
            other.Canvas.DrawImage(all, SKRect.Create(5, 5), linear);
            other.Canvas.DrawImage(all, 0.5f, 0.5f, linear, paint);
        }
        using var picture = other.Snapshot();
        using var tint = SKColorFilter.CreateBlendMode(SKColors.Gray, SKBlendMode.Modulate);
        paint.ColorFilter = tint;
        canvas.Save();
        canvas.ClipRect(SKRect.Create(screen.Width - 1, screen.Height));
        canvas.Clear(SKColors.Black);
        canvas.DrawImage(picture, new SKRect(1, 1, 4, 4), new SKRect(0.2f, 0.2f, 3.6f, 3.6f), linear, paint);
        canvas.Restore();
        gpu.Flush();
    }

    public void Dispose()
    {
        surface?.Dispose();
        target?.Dispose();
        gpu.Dispose();
        SDL_GL_DestroyContext(context);
    }
}

/*
 * Draws the stage into a Skia surface in main memory, then uploads the pixels to a streaming
 * texture and presents it. Surface and texture share one size and are replaced together when the
 * stage's screen size changes.
 */
using SDL;
using SkiaSharp;
using Zorvanta.Engine;
using static SDL.SDL3;

namespace Zorvanta.Desktop.Window;

/// <summary>Draws in memory and copies the picture to the window.</summary>
sealed unsafe class MemoryCanvas(SDL_Window* window) : IWindowCanvas
{
    readonly SDL_Renderer* renderer = SDL_CreateRenderer(window, (byte*)null);
    SDL_Texture* texture;
    SKSurface? surface;
    ScreenSize size;

    public void Show(Stage stage)
    {
        bool isKept = size == stage.Screen;
        if (!isKept)
        {
            size = stage.Screen;
            surface?.Dispose();
            if (texture != null) SDL_DestroyTexture(texture);
            // Bgra8888 names the byte order and ARGB8888 the packed value; on little-endian
            // processors both are B, G, R, A, so the upload needs no conversion.
            surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height, SKColorType.Bgra8888, SKAlphaType.Premul));
            texture = SDL_CreateTexture(renderer, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888,
                SDL_TextureAccess.SDL_TEXTUREACCESS_STREAMING, size.Width, size.Height);
        }
        stage.Draw(surface!, isKept);
        using var pixels = surface!.PeekPixels();
        SDL_UpdateTexture(texture, null, pixels.GetPixels(), pixels.RowBytes);
        SDL_RenderTexture(renderer, texture, null, null);
        SDL_RenderPresent(renderer);
    }

    public void Dispose()
    {
        surface?.Dispose();
        // The texture goes first, since destroying the renderer would free it too.
        SDL_DestroyTexture(texture);
        SDL_DestroyRenderer(renderer);
    }
}

using SDL;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using static SDL.SDL3;

namespace Zorvanta.Desktop.Window;

/// <summary>The mouse's shape: a hand over what can be clicked, a beam over text fields.</summary>
sealed unsafe class Cursors : IDisposable
{
    readonly SDL_Cursor* arrow = SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_DEFAULT);
    readonly SDL_Cursor* hand = SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER);
    readonly SDL_Cursor* beam = SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_TEXT);
    SDL_Cursor* shown;

    public void Show(TouchArea? under)
    {
        var cursor = under?.Object.Widget is TextInput { IsEnabled: true } ? beam : under?.Clicked != null ? hand : arrow;
        if (cursor == shown) return;
        SDL_SetCursor(cursor);
        shown = cursor;
    }

    public void Dispose()
    {
        SDL_DestroyCursor(arrow);
        SDL_DestroyCursor(hand);
        SDL_DestroyCursor(beam);
    }
}

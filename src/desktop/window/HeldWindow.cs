using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Zorvanta.Desktop.Window;

/// <summary>
/// Keeps the game running while the player moves or resizes the window. On Windows the main loop is blocked during that time, but
/// SDL still reports when a frame is due.
/// </summary>
sealed unsafe class HeldWindow : IDisposable
{
    readonly Action showFrame;
    readonly GCHandle handle;
    ExceptionDispatchInfo? failure;

    public HeldWindow(Action showFrame)
    {
        this.showFrame = showFrame;
        handle = GCHandle.Alloc(this);
        SDL_AddEventWatch(&Hear, GCHandle.ToIntPtr(handle));
    }

    /// <summary>
    /// Throws the error of a frame that was shown during that time. Exceptions can't pass through the system's code.
    /// </summary>
    public void Rethrow() => failure?.Throw();

    public void Dispose()
    {
        SDL_RemoveEventWatch(&Hear, GCHandle.ToIntPtr(handle));
        handle.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool Hear(nint window, SDL_Event* happened)
    {
        bool isHeld = happened->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && happened->window.data1 == 1;
        if (isHeld) ((HeldWindow)GCHandle.FromIntPtr(window).Target!).ShowFrame();
        return true;
    }

    void ShowFrame()
    {
        if (failure != null) return;
        try
        {
            showFrame();
        }
        catch (Exception error)
        {
            failure = ExceptionDispatchInfo.Capture(error);
        }
    }
}

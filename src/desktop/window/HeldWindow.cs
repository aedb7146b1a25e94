using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Zorvanta.Desktop.Window;

/// <summary>
/// Windows doesn't let go of the program while the player moves the window or changes its size. It tells when a frame is due, so
/// that the game lives on meanwhile.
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

    /// <summary>No error finds its way through the system's own code: what failed in there is thrown here.</summary>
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

/*
 * Translates SDL events into calls on a StageInput, one event per call to Handle. Mouse positions
 * are scaled from window points to pixels, and key presses are looked up in one of two tables,
 * chosen by whether a control key is held. Typed characters take a separate path, as text events.
 * The only state kept between calls is the time of the last left press, which filters out doubled
 * clicks.
 */
using SDL;
using Zorvanta.Engine.Input;

namespace Zorvanta.Desktop.Window;

/// <summary>Passes the window's mouse and keyboard events on to the stage.</summary>
sealed class InputEvents
{
    /// <summary>
    /// Handle tests for a shared bit, so either key on either side of the keyboard is enough.
    /// </summary>
    const SDL_Keymod Control = SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI;

    // Some window managers and worn mouse buttons report a click twice. A second press within this time, in nanoseconds, is
    // ignored.
    const ulong Bounce = 40_000_000;

    static readonly Dictionary<SDL_Keycode, Key> Keys = new()
    {
        [SDL_Keycode.SDLK_RETURN] = Key.Enter,
        [SDL_Keycode.SDLK_KP_ENTER] = Key.Enter,
        [SDL_Keycode.SDLK_ESCAPE] = Key.Escape,
        [SDL_Keycode.SDLK_AC_BACK] = Key.Escape,
        [SDL_Keycode.SDLK_TAB] = Key.Tab,
        [SDL_Keycode.SDLK_BACKSPACE] = Key.Backspace,
        [SDL_Keycode.SDLK_DELETE] = Key.Delete,
        [SDL_Keycode.SDLK_LEFT] = Key.Left,
        [SDL_Keycode.SDLK_RIGHT] = Key.Right,
        [SDL_Keycode.SDLK_UP] = Key.Up,
        [SDL_Keycode.SDLK_DOWN] = Key.Down,
        [SDL_Keycode.SDLK_HOME] = Key.Home,
        [SDL_Keycode.SDLK_END] = Key.End,
        [SDL_Keycode.SDLK_PAGEUP] = Key.PageUp,
        [SDL_Keycode.SDLK_PAGEDOWN] = Key.PageDown,
        [SDL_Keycode.SDLK_F1] = Key.F1,
        [SDL_Keycode.SDLK_F12] = Key.F12,
    };

    /// <summary>
    /// While Control is held, this table replaces Keys instead of adding to it, so Control with
    /// Left or Enter passes nothing on.
    /// </summary>
    static readonly Dictionary<SDL_Keycode, Key> WithControl = new()
    {
        [SDL_Keycode.SDLK_C] = Key.Copy,
        [SDL_Keycode.SDLK_X] = Key.Cut,
        [SDL_Keycode.SDLK_V] = Key.Paste,
        [SDL_Keycode.SDLK_A] = Key.SelectAll,
    };

    ulong lastPress;

    public void Handle(in SDL_Event happened, StageInput input, float pixelsPerPoint)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                input.MovePointer(happened.motion.x * pixelsPerPoint, happened.motion.y * pixelsPerPoint);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when happened.button.Button == SDLButton.SDL_BUTTON_LEFT:
                // The pointer moves first, so that the press counts at the place of the click even
                // if no motion event came before it.
                input.MovePointer(happened.button.x * pixelsPerPoint, happened.button.y * pixelsPerPoint);
                if (happened.button.timestamp - lastPress > Bounce) input.PressPointer();
                // Ignored presses also set the time. With presses at 100, 130 and 160 ms, only the
                // first counts, because each gap is just 30 ms.
                lastPress = happened.button.timestamp;
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when happened.button.Button == SDLButton.SDL_BUTTON_LEFT:
                input.ReleasePointer();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                input.TurnWheel(happened.wheel.y);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT when happened.text.GetText() is { Length: > 0 } text:
                input.TypeText(text);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                var keys = (happened.key.mod & Control) != 0 ? WithControl : Keys;
                // Keys missing from the chosen table are dropped here; letters without Control
                // arrive as text input.
                if (keys.TryGetValue(happened.key.key, out var key))
                    input.PressKey(key, (happened.key.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0, happened.key.repeat);
                break;
        }
    }
}

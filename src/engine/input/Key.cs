namespace Zorvanta.Engine.Input;

/// <summary>Keys with a function besides typing text.</summary>
public enum Key
{
    Enter,
    Escape,
    Tab,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    PageUp,
    PageDown,
    Copy,
    Cut,
    Paste,
    SelectAll,
    F1,
    F12,
}

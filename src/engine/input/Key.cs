namespace Zorvanta.Engine.Input;

/// <summary>The keys that mean something beyond the text they type.</summary>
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

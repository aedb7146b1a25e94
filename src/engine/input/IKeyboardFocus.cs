namespace Zorvanta.Engine.Input;

/// <summary>Receives the keyboard input while it has the focus.</summary>
public interface IKeyboardFocus
{
    void OnText(string text);

    void OnKey(Key key, bool shift);

    void OnFocus(bool hasFocus);
}

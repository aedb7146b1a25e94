namespace Zorvanta.Engine.Input;

/// <summary>What receives typed text while it has the keyboard.</summary>
public interface IKeyboardFocus
{
    void OnText(string text);

    void OnKey(Key key, bool shift);

    void OnFocus(bool hasFocus);
}

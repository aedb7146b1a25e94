/*
 * Takes the keyboard focus for the console and turns keys into calls to the venue. OnFrame checks
 * in each frame whether the focus can be taken or must be given up.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;

namespace Zorvanta.Game.Slots;

/// <summary>Handles the keyboard while nothing covers the machine and no other control has the focus.</summary>
sealed class SlotsKeys(SlotsVenueView venue) : Component, IKeyboardFocus, IFrameUpdated
{
    void IFrameUpdated.OnFrame(float seconds)
    {
        var input = Stage.Input;
        // Looks up what a touch at the console's own position would hit. If that isn't the console
        // or something inside it, another object lies on top.
        bool isFree = Stage.Find(Object.StagePosition)?.Object.Ancestors().Contains(Object) == true;
        // Takes the focus only when it is free and returns only its own, so a text field keeps its
        // input.
        if (isFree && input.Focus == null) input.GiveFocus(this);
        else if (!isFree && input.Focus == this) input.GiveFocus(null);
    }

    void IKeyboardFocus.OnText(string text)
    {
        switch (text)
        {
            case " ": venue.Spin(); break;
            case "a" or "A": venue.ToggleAutoSpin(); break;
            case "f" or "F": venue.ToggleFastSpin(); break;
        }
    }

    void IKeyboardFocus.OnKey(Key key, bool shift)
    {
        switch (key)
        {
            case Key.Enter: venue.Spin(); break;
            case Key.Left: venue.ChangeBet(-1); break;
            case Key.Right: venue.ChangeBet(1); break;
            case Key.Down: venue.ChangeLines(-1); break;
            case Key.Up: venue.ChangeLines(1); break;
        }
    }

    void IKeyboardFocus.OnFocus(bool hasFocus) { }
}

/*
 * Turns keys and typed text into changes of the text, the caret and the anchor, which mark the two
 * ends of the selection. Typed and pasted text passes through Insert, which filters and shortens
 * it; deletions go through Erase. Both end in Replace, which exchanges the selection and raises
 * Changed. Positions are kept on the boundaries from Stops, which Step relies on.
 */
using System.Globalization;
using SkiaSharp;
using Zorvanta.Engine.Input;

namespace Zorvanta.Engine.Widgets;

// Editing with keys and typed text.
public sealed partial class TextInput
{
    // Excludes fields that are covered by an open panel.
    bool IsReachable =>
        IsShown && IsEnabled && Stage.Find(Object.ToStage.MapPoint(new SKPoint(Box.MidX, Box.MidY)))?.Object == Object;

    void IKeyboardFocus.OnFocus(bool hasFocus)
    {
        HasFocus = hasFocus;
        // Restarts the blinking with a visible caret.
        sinceTyped = 0;
        if (hasFocus) caret = anchor = text.Length;
        FocusChanged?.Invoke(hasFocus);
    }

    void IKeyboardFocus.OnText(string typed) => Insert(typed);

    void IKeyboardFocus.OnKey(Key key, bool shift)
    {
        if (!IsEnabled) return;
        sinceTyped = 0;
        switch (key)
        {
            // Without Shift, an arrow key first collapses a selection to its edge instead of
            // taking a step.
            case Key.Left: MoveCaret(Selection.Start != Selection.End && !shift ? Selection.Start : Step(-1), shift); break;
            case Key.Right: MoveCaret(Selection.Start != Selection.End && !shift ? Selection.End : Step(1), shift); break;
            case Key.Up when IsMultiline: MoveCaret(OnLine(-1), shift); break;
            case Key.Down when IsMultiline: MoveCaret(OnLine(1), shift); break;
            // Up and Down get here only in a single-line field, since the multiline cases above
            // come first.
            case Key.Home or Key.Up: MoveCaret(0, shift); break;
            case Key.End or Key.Down: MoveCaret(text.Length, shift); break;
            case Key.SelectAll: (anchor, caret) = (0, text.Length); break;
            case Key.Copy: Copy(); break;
            case Key.Paste: Insert(Stage.Services.Machine.Clipboard); break;
            case Key.Cut:
                Copy();
                Erase();
                break;
            case Key.Backspace:
                // Without a selection, the letter before the caret is selected, so that Erase
                // removes it.
                if (caret == anchor) anchor = Step(-1);
                Erase();
                break;
            case Key.Delete:
                if (caret == anchor) anchor = Step(1);
                Erase();
                break;
            case Key.Tab: FocusNext(shift); break;
            case Key.Enter when IsMultiline: Insert("\n"); break;
            case Key.Enter: Submitted?.Invoke(); break;
        }
    }

    int OnLine(int by)
    {
        var place = Layout.PlaceOf(caret);
        // Aims at the middle of the neighbouring line: half a line height above the caret's top,
        // or one and a half below it.
        return Fit(text, Layout.CharacterAt(new SKPoint(place.X, place.Y + (by + 0.5f) * Style.LineHeight)));
    }

    /// <summary>
    /// An "e" with a combining accent followed by "x" gives 0, 2 and 3; an empty text gives just 0.
    /// </summary>
    static int[] Stops(string text) => [.. StringInfo.ParseCombiningCharacters(text), text.Length];

    /// <summary>
    /// The last position, up to the given one, that doesn't separate a letter from its combining marks or divide an emoji.
    /// </summary>
    static int Fit(string text, int place) => Stops(text).LastOrDefault(stop => stop <= place);

    // A letter with its combining marks, or an emoji, is one step, however many characters it has.
    int Step(int by)
    {
        int[] stops = Stops(text);
        // The caret must be on a stop. Otherwise the search result is negative, and the caret
        // would jump to 0.
        return stops[Math.Clamp(Array.BinarySearch(stops, caret) + by, 0, stops.Length - 1)];
    }

    void MoveCaret(int to, bool keepAnchor)
    {
        caret = to;
        if (!keepAnchor) anchor = to;
    }

    void Copy()
    {
        var (start, end) = Selection;
        if (start != end && !IsPassword) Stage.Services.Machine.Clipboard = text[start..end];
    }

    void Erase() => Replace("");

    void Insert(string typed)
    {
        // A pasted "\r\n" becomes "\n" in a multiline field and vanishes in others.
        typed = string.Concat(typed.Where(c => !char.IsControl(c) || c == '\n' && IsMultiline));
        // The selection will be replaced, so it counts as room: 98 of 100 characters with 5
        // selected leave 7. Text set by code can exceed the maximum; room may then be negative,
        // and Fit returns 0.
        int room = MaxLength - text.Length + Selection.End - Selection.Start;
        if (typed.Length > room) typed = typed[..Fit(typed, room)];
        if (typed.Length > 0) Replace(typed);
    }

    void Replace(string typed)
    {
        if (!IsEnabled) return;
        var (start, end) = Selection;
        text = text[..start] + typed + text[end..];
        // Needs the new text, which the setter uses to find a valid position; it also moves the
        // anchor and so ends the selection.
        Caret = start + typed.Length;
        sinceTyped = 0;
        Changed?.Invoke();
    }

    void FocusNext(bool backwards)
    {
        // This field is kept even if it isn't reachable, so that its index is found and the list
        // isn't empty.
        var inputs = Stage.Root.GetInTree<TextInput>().Where(input => input == this || input.IsReachable).ToList();
        int next = inputs.IndexOf(this) + (backwards ? -1 : 1);
        // Adding the count wraps backwards too: from the first of three fields, -1 + 3 gives the
        // last.
        inputs[(next + inputs.Count) % inputs.Count].Focus();
    }
}

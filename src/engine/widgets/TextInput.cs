using System.Globalization;
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Engine.Text;

namespace Zorvanta.Engine.Widgets;

/// <summary>A field to type in. A click gives it the keyboard; Tab goes to the next one, Enter submits.</summary>
public sealed class TextInput : Widget, IKeyboardFocus, IFrameUpdated
{
    const float BlinkSeconds = 0.53f;

    readonly SKPaint paint = new() { IsAntialias = true };
    TextLayout? layout;
    string text = "", laidOut = "";
    int caret, anchor;
    float scroll, sinceTyped;

    public TextInput() => (Width, Height) = (320, 40);

    public string Text
    {
        get => text;
        set
        {
            value ??= "";
            if (text == value) return;
            text = value;
            caret = anchor = Math.Min(caret, text.Length);
            Changed?.Invoke();
        }
    }

    /// <summary>Shown while the field is empty.</summary>
    public string Placeholder { get; set; } = "";
    public SKColor PlaceholderColor { get; set; } = new(255, 255, 255, 110);
    public SKColor SelectionColor { get; set; } = new(90, 160, 255, 110);
    public TextStyle Style { get; set; } = new(22);
    public int MaxLength { get; set; } = 100;
    public bool IsPassword { get; set; }

    /// <summary>Breaks lines; Enter begins a new one.</summary>
    public bool IsMultiline { get; set; }

    public bool IsEnabled { get; set; } = true;
    public bool HasFocus { get; private set; }

    /// <summary>The place of the caret, in characters.</summary>
    public int Caret
    {
        get => caret;
        set => caret = anchor = Math.Clamp(value, 0, text.Length);
    }

    public Action? Changed { get; set; }
    public Action? Submitted { get; set; }
    public Action<bool>? FocusChanged { get; set; }

    string Shown => IsPassword ? new string('•', text.Length) : text;

    (int Start, int End) Selection => (Math.Min(caret, anchor), Math.Max(caret, anchor));

    public void Focus()
    {
        if (IsEnabled) Stage.Input.GiveFocus(this);
    }

    protected override void OnCreated()
    {
        var area = Object.Get<TouchArea>() ?? Object.Add(new TouchArea());
        area.Pressed += isDown =>
        {
            if (!isDown) return;
            Focus();
            caret = anchor = CharacterAt(Stage.Input.Pointer);
        };
        area.Dragged += _ => caret = CharacterAt(Stage.Input.Pointer);
        area.DoubleClicked += () => (anchor, caret) = (0, text.Length);
    }

    protected override void OnDestroyed()
    {
        layout?.Dispose();
        if (HasFocus) Stage.Input.GiveFocus(null);
    }

    public void OnFrame(float seconds) => sinceTyped += seconds;

    void IKeyboardFocus.OnFocus(bool hasFocus)
    {
        HasFocus = hasFocus;
        sinceTyped = 0;
        if (hasFocus) caret = anchor = text.Length;
        FocusChanged?.Invoke(hasFocus);
    }

    void IKeyboardFocus.OnText(string typed) => Insert(typed);

    void IKeyboardFocus.OnKey(Key key, bool shift)
    {
        sinceTyped = 0;
        switch (key)
        {
            case Key.Left: MoveCaret(Selection.Start != Selection.End && !shift ? Selection.Start : Step(-1), shift); break;
            case Key.Right: MoveCaret(Selection.Start != Selection.End && !shift ? Selection.End : Step(1), shift); break;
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

    public override void Draw(SKCanvas canvas, float alpha)
    {
        var shown = Shown;
        var line = LayOut(shown.Length > 0 ? shown : Placeholder);
        float top = IsMultiline ? 0 : (Height - line.Height) / 2;
        float caretX = IsMultiline ? 0 : X(caret);
        scroll = Math.Clamp(scroll, Math.Max(0, caretX - Width + 2), Math.Max(0, caretX));
        canvas.Save();
        canvas.ClipRect(new SKRect(-2, 0, Width + 2, Height));
        canvas.Translate(-scroll, top);

        var (start, end) = Selection;
        if (HasFocus && start != end && !IsMultiline)
        {
            paint.Color = Fade(SelectionColor, alpha);
            canvas.DrawRect(new SKRect(X(start), 0, X(end), line.Height), paint);
        }
        paint.Color = Fade(shown.Length > 0 ? Color : PlaceholderColor, alpha);
        line.Draw(canvas, paint);
        if (HasFocus && sinceTyped % (2 * BlinkSeconds) < BlinkSeconds)
        {
            paint.Color = Fade(Color, alpha);
            var (x, y) = CaretPlace();
            canvas.DrawRect(x - 0.75f, y + Style.Size * 0.12f, 1.5f, Style.LineHeight - Style.Size * 0.24f, paint);
        }
        canvas.Restore();
    }

    TextLayout LayOut(string toShow)
    {
        if (layout != null && laidOut == toShow && layout.Style == Style) return layout;
        layout?.Dispose();
        laidOut = toShow;
        return layout = new TextLayout(toShow, Style, IsMultiline ? Width : 0);
    }

    float X(int character) => character == 0 ? 0 : TextLayout.Measure(Shown[..character], Style);

    (float X, float Y) CaretPlace()
    {
        if (!IsMultiline) return (X(caret), 0);
        using var before = new TextLayout(text[..caret], Style, Width);
        return (before.LastLineWidth, (before.LineCount - 1) * Style.LineHeight);
    }

    int CharacterAt(SKPoint stagePoint)
    {
        if (IsMultiline || !Object.ToStage.TryInvert(out var inverse)) return text.Length;
        float x = inverse.MapPoint(stagePoint).X - Box.Left + scroll;
        int best = 0;
        for (int i = 0; i <= text.Length; i++)
            if (MathF.Abs(X(i) - x) < MathF.Abs(X(best) - x))
                best = i;
        return best;
    }

    // A letter with its marks, or an emoji, is one step, however many characters it takes.
    int Step(int by)
    {
        int[] starts = [.. StringInfo.ParseCombiningCharacters(text), text.Length];
        int place = Array.BinarySearch(starts, caret);
        return starts[Math.Clamp((place < 0 ? ~place : place) + by, 0, starts.Length - 1)];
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
        typed = string.Concat(typed.Where(c => !char.IsControl(c) || c == '\n' && IsMultiline));
        int room = MaxLength - text.Length + Selection.End - Selection.Start;
        if (typed.Length > room) typed = typed[..Math.Max(0, room)];
        if (typed.Length > 0) Replace(typed);
    }

    void Replace(string typed)
    {
        if (!IsEnabled) return;
        var (start, end) = Selection;
        caret = anchor = start + typed.Length;
        sinceTyped = 0;
        text = text[..start] + typed + text[end..];
        Changed?.Invoke();
    }

    void FocusNext(bool backwards)
    {
        var inputs = Stage.Root.GetInTree<TextInput>().Where(input => input.IsShown && input.IsEnabled).ToList();
        int next = inputs.IndexOf(this) + (backwards ? -1 : 1);
        inputs[(next + inputs.Count) % inputs.Count].Focus();
    }

    static SKColor Fade(SKColor color, float alpha) => color.WithAlpha((byte)(color.Alpha * alpha));
}

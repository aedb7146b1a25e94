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
    SKPoint scroll;
    float sinceTyped;

    public TextInput() => (Width, Height) = (320, 40);

    public string Text
    {
        get => text;
        set
        {
            value ??= "";
            if (text == value) return;
            text = value;
            Caret = caret;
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
        set => caret = anchor = Fit(text, value);
    }

    public Action? Changed { get; set; }
    public Action? Submitted { get; set; }
    public Action<bool>? FocusChanged { get; set; }

    string Shown => IsPassword ? new string('•', text.Length) : text;

    TextLayout Layout => LayOut(text.Length > 0 ? Shown : Placeholder);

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
        if (!IsEnabled) return;
        sinceTyped = 0;
        switch (key)
        {
            case Key.Left: MoveCaret(Selection.Start != Selection.End && !shift ? Selection.Start : Step(-1), shift); break;
            case Key.Right: MoveCaret(Selection.Start != Selection.End && !shift ? Selection.End : Step(1), shift); break;
            case Key.Up when IsMultiline: MoveCaret(OnLine(-1), shift); break;
            case Key.Down when IsMultiline: MoveCaret(OnLine(1), shift); break;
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
        var lines = Layout;
        var at = lines.PlaceOf(caret);
        // The caret stays in sight.
        scroll.X = IsMultiline ? 0 : Math.Clamp(scroll.X, Math.Max(0, at.X - Width + 2), at.X);
        scroll.Y = IsMultiline ? Math.Clamp(scroll.Y, Math.Max(0, at.Y + Style.LineHeight - Height), at.Y) : (lines.Height - Height) / 2;
        canvas.Save();
        canvas.ClipRect(new SKRect(-2, 0, Width + 2, Height));
        canvas.Translate(-scroll.X, -scroll.Y);

        if (HasFocus && caret != anchor)
        {
            paint.Color = Fade(SelectionColor, alpha);
            var (from, to) = (lines.PlaceOf(Selection.Start), lines.PlaceOf(Selection.End));
            for (float top = from.Y; top <= to.Y; top += Style.LineHeight)
                canvas.DrawRect(new SKRect(top == from.Y ? from.X : 0, top, top < to.Y ? Width : to.X, top + Style.LineHeight), paint);
        }
        paint.Color = Fade(text.Length > 0 ? Color : PlaceholderColor, alpha);
        lines.Draw(canvas, paint);
        if (HasFocus && sinceTyped % (2 * BlinkSeconds) < BlinkSeconds)
        {
            paint.Color = Fade(Color, alpha);
            canvas.DrawRect(at.X - 0.75f, at.Y + Style.Size * 0.12f, 1.5f, Style.LineHeight - Style.Size * 0.24f, paint);
        }
        canvas.Restore();
    }

    TextLayout LayOut(string shown)
    {
        if (layout != null && laidOut == shown && layout.Style == Style) return layout;
        layout?.Dispose();
        laidOut = shown;
        return layout = new TextLayout(shown, Style, IsMultiline ? Width : 0);
    }

    int CharacterAt(SKPoint stagePoint)
    {
        if (!Object.ToStage.TryInvert(out var inverse)) return text.Length;
        var point = inverse.MapPoint(stagePoint);
        return Fit(text, Layout.CharacterAt(new SKPoint(point.X - Box.Left + scroll.X, Box.Bottom - point.Y + scroll.Y)));
    }

    int OnLine(int by)
    {
        var place = Layout.PlaceOf(caret);
        return Fit(text, Layout.CharacterAt(new SKPoint(place.X, place.Y + (by + 0.5f) * Style.LineHeight)));
    }

    static int[] Stops(string text) => [.. StringInfo.ParseCombiningCharacters(text), text.Length];

    /// <summary>The last place up to another one that parts no letter from its marks and cuts no emoji in two.</summary>
    static int Fit(string text, int place) => Stops(text).LastOrDefault(stop => stop <= place);

    // A letter with its marks, or an emoji, is one step, however many characters it takes.
    int Step(int by)
    {
        int[] stops = Stops(text);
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
        typed = string.Concat(typed.Where(c => !char.IsControl(c) || c == '\n' && IsMultiline));
        int room = MaxLength - text.Length + Selection.End - Selection.Start;
        if (typed.Length > room) typed = typed[..Fit(typed, room)];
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
        var inputs = Stage.Root.GetInTree<TextInput>().Where(input => input == this || input.IsReachable).ToList();
        int next = inputs.IndexOf(this) + (backwards ? -1 : 1);
        inputs[(next + inputs.Count) % inputs.Count].Focus();
    }

    // Not one that an open panel covers.
    bool IsReachable => IsShown && IsEnabled && Stage.Find(Object.ToStage.MapPoint(new SKPoint(Box.MidX, Box.MidY)))?.Object == Object;

    static SKColor Fade(SKColor color, float alpha) => color.WithAlpha((byte)(color.Alpha * alpha));
}

/*
 * Holds the state of a text field, handles the pointer and draws the text, selection and caret.
 * Pointer handlers and key handling change text, caret and anchor; Draw then derives the scroll
 * position from the caret, and CharacterAt uses that scroll to turn the next pointer position into
 * a character. Layouts are created on demand by LayOut, which owns and disposes them. Describe
 * lists the state that alters the picture, including the caret's blinking.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Engine.Text;

namespace Zorvanta.Engine.Widgets;

/// <summary>A text field. A click gives it the focus, Tab goes to the next field, and Enter submits.</summary>
public sealed partial class TextInput : Widget, IKeyboardFocus, IFrameUpdated
{
    const float BlinkSeconds = 0.53f;

    readonly SKPaint paint = new() { IsAntialias = true };
    TextLayout? layout;
    string text = "", masked = "", laidOut = "";
    /// <summary>
    /// The anchor stays where a selection began while the caret moves; if they are equal, nothing
    /// is selected.
    /// </summary>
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
            // Fits the old position into the new text: a caret at 5 moves to 3 if only three
            // characters remain.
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

    /// <summary>Whether the text can have several lines. Enter then begins a new line.</summary>
    public bool IsMultiline { get; set; }

    public bool IsEnabled { get; set; } = true;
    public bool HasFocus { get; private set; }

    /// <summary>The caret's position, in characters.</summary>
    public int Caret
    {
        get => caret;
        set => caret = anchor = Fit(text, value);
    }

    public Action? Changed { get; set; }
    public Action? Submitted { get; set; }
    public Action<bool>? FocusChanged { get; set; }

    /// <summary>
    /// Lit in the first half of each 1.06 seconds, so setting sinceTyped to 0 shows the caret
    /// immediately.
    /// </summary>
    bool IsCaretLit => sinceTyped % (2 * BlinkSeconds) < BlinkSeconds;

    /// <summary>
    /// One dot per character keeps caret positions valid in the masked text. The string is reused
    /// until the length changes.
    /// </summary>
    string Shown => !IsPassword ? text : masked.Length == text.Length ? masked : masked = new string('•', text.Length);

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
            // Set after Focus, because OnFocus puts the caret at the end of the text.
            caret = anchor = CharacterAt(Stage.Input.Pointer);
        };
        // Moves only the caret, so dragging selects from the pressed position.
        area.Dragged += _ => caret = CharacterAt(Stage.Input.Pointer);
        area.DoubleClicked += () => (anchor, caret) = (0, text.Length);
    }

    protected override void OnDestroyed()
    {
        layout?.Dispose();
        if (HasFocus) Stage.Input.GiveFocus(null);
    }

    public void OnFrame(float seconds) => sinceTyped += seconds;

    public override void Draw(SKCanvas canvas, float alpha)
    {
        var lines = Layout;
        var at = lines.PlaceOf(caret);
        // Scrolls so that the caret stays visible.
        scroll.X = IsMultiline ? 0 : Math.Clamp(scroll.X, Math.Max(0, at.X - Width + 2), at.X);
        // A single line is centred: with a text height of 26 in a field of 40 the scroll is -7,
        // which moves the text down by 7.
        scroll.Y = IsMultiline
            ? Math.Clamp(scroll.Y, Math.Max(0, at.Y + Style.LineHeight - Height), at.Y)
            : (lines.Height - Height) / 2;
        canvas.Save();
        canvas.ClipRect(new SKRect(-2, 0, Width + 2, Height));
        canvas.Translate(-scroll.X, -scroll.Y);

        if (HasFocus && caret != anchor)
        {
            var (from, to) = (lines.PlaceOf(Selection.Start), lines.PlaceOf(Selection.End));
            for (float top = from.Y; top <= to.Y; top += Style.LineHeight)
            {
                // A selection from x 50 on one line to x 20 two lines below gives three boxes:
                // from 50 to the right edge, the full width, and from 0 to 20.
                float left = top == from.Y ? from.X : 0, right = top < to.Y ? Width : to.X;
                DrawBox(left, top, right - left, Style.LineHeight, SelectionColor);
            }
        }
        paint.Color = Fade(text.Length > 0 ? Color : PlaceholderColor, alpha);
        lines.Draw(canvas, paint);
        if (HasFocus && IsCaretLit)
            DrawBox(at.X - 0.75f, at.Y + Style.Size * 0.12f, 1.5f, Style.LineHeight - Style.Size * 0.24f, Color);
        canvas.Restore();

        void DrawBox(float left, float top, float width, float height, SKColor color)
        {
            canvas.Save();
            canvas.Translate(left, top);
            Stage.FramePictures.Draw(canvas, FrameLook.Plain(width, height, 0, color), alpha);
            canvas.Restore();
        }
    }

    protected internal override void Describe(Look look)
    {
        look.Add(Layout);
        // If the text equals the placeholder, the layout can stay the same while the colour
        // changes.
        look.Add(text.Length > 0);
        look.Add(HasFocus);
        // Combined with the focus, so that blinking doesn't change the look of a field without it.
        look.Add(HasFocus && IsCaretLit);
        look.Add(caret);
        look.Add(anchor);
        look.Add(PlaceholderColor);
        look.Add(SelectionColor);
    }

    TextLayout LayOut(string shown)
    {
        // A different text or style disposes the previous layout, so callers must fetch it anew
        // rather than keep it.
        if (layout != null && laidOut == shown && layout.Style == Style) return layout;
        layout?.Dispose();
        laidOut = shown;
        return layout = new TextLayout(shown, Style, IsMultiline ? Width : 0);
    }

    int CharacterAt(SKPoint stagePoint)
    {
        var point = Object.FromStage(stagePoint);
        // Object coordinates grow upwards and layout coordinates downwards, so Y is measured from
        // Box.Bottom, the upper edge. While the field is empty the layout holds the placeholder,
        // and Fit brings a hit in it back to 0.
        return Fit(text, Layout.CharacterAt(new SKPoint(point.X - Box.Left + scroll.X, Box.Bottom - point.Y + scroll.Y)));
    }
}

using SkiaSharp;
using Zorvanta.Engine.Display;

namespace Zorvanta.Engine.Input;

/// <summary>
/// The input from mouse and keyboard. The host, a window or a test, reports it here. The stage passes it on to the display
/// objects at the start of the next frame, so that nothing happens between frames.
/// </summary>
public sealed class StageInput
{
    const double DoubleClickSeconds = 0.35;
    const float DragThreshold = 6;

    readonly Stage stage;
    readonly Queue<Action> pending = [];
    readonly HashSet<Key> pressedKeys = [];
    SKPoint pixel;
    TouchArea? pressed, hovered, dragged;
    SKPoint pressedAt;
    bool isOverPressed, awaitsSecond;

    /// <summary>The object that had the focus when the last key went down.</summary>
    IKeyboardFocus? typedInto;

    internal StageInput(Stage stage) => this.stage = stage;

    /// <summary>The pointer's position in stage units: the origin is the centre, y points upwards.</summary>
    public SKPoint Pointer => ToStage(pixel);

    /// <summary>Whether the left mouse button is pressed.</summary>
    public bool IsPointerDown { get; private set; }

    public IKeyboardFocus? Focus { get; private set; }

    /// <summary>The area, position and time of the last click.</summary>
    public (TouchArea? Area, SKPoint Place, double Time) LastClick { get; private set; } =
        (null, default, double.NegativeInfinity);

    /// <summary>The topmost area under the pointer.</summary>
    public TouchArea? Hovered => hovered;

    public bool WentDown(Key key) => pressedKeys.Contains(key);

    /// <summary>Like <see cref="WentDown"/>, but what is updated later in this frame doesn't see the key any more.</summary>
    public bool Take(Key key) => pressedKeys.Remove(key);

    public void GiveFocus(IKeyboardFocus? focus)
    {
        if (focus == Focus) return;
        var before = Focus;
        Focus = focus;
        before?.OnFocus(false);
        // The handler above may have given the focus to another object.
        if (focus == Focus) focus?.OnFocus(true);
    }

    // Input that the host reports. Pixels count from the top left corner, as in windows.

    public void MovePointer(float x, float y) => pending.Enqueue(() => Move(new SKPoint(x, y)));

    public void PressPointer() => pending.Enqueue(Press);

    public void ReleasePointer() => pending.Enqueue(Release);

    /// <summary>Cancels the press because the window was hidden or lost the focus, so that no release will follow.</summary>
    public void CancelPress() => pending.Enqueue(Cancel);

    public void TurnWheel(float steps) =>
        pending.Enqueue(() => Bubble(stage.Find(Pointer), area => area.Scrolled != null)?.Scrolled!(steps));

    /// <param name="isRepeat">The key is being held. The focused object gets it again if it also got the first press, but
    /// <see cref="WentDown"/> doesn't report it.</param>
    public void PressKey(Key key, bool shift = false, bool isRepeat = false) => pending.Enqueue(() =>
    {
        // Escape only cancels the press, and nothing else reacts to it.
        if (key == Key.Escape && pressed?.Cancelled != null)
        {
            Cancel();
            return;
        }
        if (!isRepeat)
        {
            pressedKeys.Add(key);
            typedInto = Focus;
        }
        if (Focus == typedInto) Focus?.OnKey(key, shift);
    });

    public void TypeText(string text) => pending.Enqueue(() => Focus?.OnText(text));

    internal void BeginFrame()
    {
        pressedKeys.Clear();
        while (pending.TryDequeue(out var happened)) stage.Guard(happened);
        if (Focus is Component { IsShown: false }) GiveFocus(null);
        Hover();
    }

    void Move(SKPoint to)
    {
        var by = ToStage(to) - Pointer;
        pixel = to;
        if (!IsPointerDown) return;

        if (dragged == null && (Pointer - pressedAt).Length >= DragThreshold)
        {
            dragged = Bubble(pressed, area => area.Dragged != null || area.DragStarted != null);
            if (dragged != null)
            {
                dragged.DragStarted?.Invoke();
                by = Pointer - pressedAt;
            }
        }
        if (dragged is { IsDestroyed: false }) dragged.Dragged?.Invoke(by);

        if (pressed is not { IsDestroyed: false }) return;
        bool isOver = pressed.Contains(Pointer);
        if (isOver == isOverPressed) return;
        isOverPressed = isOver;
        (isOver ? pressed.DragOver : pressed.DragOut)?.Invoke();
    }

    void Press()
    {
        if (IsPointerDown) return;
        IsPointerDown = true;
        pressedAt = Pointer;
        pressed = stage.Find(Pointer);
        isOverPressed = true;
        if (Focus != null && pressed?.Object.Get<IKeyboardFocus>() != Focus) GiveFocus(null);
        pressed?.Pressed?.Invoke(true);
    }

    void Release()
    {
        if (!IsPointerDown) return;
        IsPointerDown = false;
        var (area, drag) = (pressed, dragged);
        pressed = dragged = null;
        if (drag is { IsDestroyed: false }) drag.DragEnded?.Invoke();
        if (area is not { IsDestroyed: false }) return;

        area.Pressed?.Invoke(false);
        // If the press became a drag of a list around the button, it is no click.
        if (!area.Contains(Pointer) || drag != null && drag != area) return;
        if (area.MayClick?.Invoke() == false) return;
        bool isDouble = awaitsSecond && LastClick.Area == area && stage.Time - LastClick.Time < DoubleClickSeconds;
        awaitsSecond = !isDouble;
        LastClick = (area, Pointer, stage.Time);
        area.Clicked?.Invoke();
        if (isDouble) area.DoubleClicked?.Invoke();
    }

    /// <summary>Ends a press without a click.</summary>
    void Cancel()
    {
        if (!IsPointerDown) return;
        IsPointerDown = false;
        var (area, drag) = (pressed, dragged);
        pressed = dragged = null;
        if (drag is { IsDestroyed: false }) drag.DragEnded?.Invoke();
        if (area is not { IsDestroyed: false }) return;
        area.Cancelled?.Invoke();
        area.Pressed?.Invoke(false);
    }

    void Hover()
    {
        var over = IsPointerDown ? pressed : stage.Find(Pointer);
        if (over == hovered) return;
        var left = hovered;
        hovered = over;
        if (left is { IsDestroyed: false }) TellHover(left, false);
        if (over != null) TellHover(over, true);
    }

    void TellHover(TouchArea area, bool isOver) => stage.Guard(() => area.Hovered?.Invoke(isOver));

    static TouchArea? Bubble(TouchArea? from, Func<TouchArea, bool> wants)
    {
        for (DisplayObject? node = from; node != null; node = node.Parent)
            if (node.TouchArea is { IsEnabled: true } area && wants(area)) return area;
        return null;
    }

    SKPoint ToStage(SKPoint at)
    {
        var screen = stage.Screen;
        return new SKPoint((at.X - screen.Width / 2f) * screen.UnitsPerPixel, (screen.Height / 2f - at.Y) * screen.UnitsPerPixel);
    }
}

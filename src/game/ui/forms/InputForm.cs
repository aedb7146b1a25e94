using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>
/// Text fields that are sent together. Enter moves to the next empty field, or sends the form. After an error, the wrong field
/// gets the keyboard focus.
/// </summary>
public sealed class InputForm : Component, IFrameUpdated
{
    const float ProblemHeight = 34;

    readonly InputField[] fields;
    readonly DisplayObject button;
    readonly Label problem;
    readonly Action send;
    Func<int, string>? sayWait;
    float secondsToWait;

    InputForm(InputField[] fields, DisplayObject button, Label problem, Action send)
    {
        (this.fields, this.button, this.problem, this.send) = (fields, button, problem, send);
        button.Get<TouchArea>()!.Clicked += Submit;
        foreach (var field in fields) field.Input.Submitted = () => GoOnFrom(field);
    }

    /// <summary>Whether the form has been sent and has no answer yet.</summary>
    public bool IsBusy { get; private set; }

    /// <summary>Creates a column of fields and other parts, with the button that sends them below.</summary>
    public static DisplayObject Create(
        out InputForm form, Func<string> sendText, Action send, float width, params ReadOnlySpan<DisplayObject> parts)
    {
        var problem = new Label { Style = Typography.Small, Color = Palette.Warning, MaxWidth = width, ShrinkToFit = true };
        var button = Buttons.Primary(sendText, width: width);
        var column = new DisplayObject("Form") { Components = { new Stack() } }.With(parts).With(
            new DisplayObject("Problem")
            {
                Components = { new Frame(width, ProblemHeight) { Color = default } },
                Children = { new("Text") { Components = { problem } } },
            },
            button);
        form = new InputForm([.. column.GetInTree<InputField>()], button, problem, send);
        return column.With(form);
    }

    /// <summary>Gives the keyboard focus to the first empty field.</summary>
    public void Begin() => (Array.Find(fields, field => field.Text.Length == 0) ?? fields[0]).Focus();

    public void Submit()
    {
        if (IsBusy || secondsToWait > 0) return;
        problem.Text = "";
        // Checks all fields, not only up to the first error, so that each shows its message.
        var wrong = fields.Where(field => !field.Check()).ToList();
        if (wrong.Count > 0)
        {
            wrong[0].Focus();
            return;
        }
        SetBusy(true);
        send();
    }

    /// <summary>Call this when the form has been accepted.</summary>
    public void Finish() => SetBusy(false);

    /// <summary>Call this when the form has been refused. The player can correct it.</summary>
    /// <param name="field">The field to correct; null if the reason concerns none.</param>
    public void Refuse(string reason, InputField? field = null)
    {
        SetBusy(false);
        if (field == null)
        {
            problem.Text = reason;
            return;
        }
        field.Focus();
        field.Problem = reason;
    }

    /// <summary>Call this when the form was sent too early. The player can send it again after a number of seconds.</summary>
    /// <param name="say">Returns the message for the number of seconds left.</param>
    public void Wait(int seconds, Func<int, string> say)
    {
        SetBusy(false);
        button.SetEnabled(false);
        (secondsToWait, sayWait) = (seconds, say);
        problem.Text = say(seconds);
    }

    void IFrameUpdated.OnFrame(float seconds)
    {
        if (secondsToWait <= 0) return;
        secondsToWait -= seconds;
        problem.Text = secondsToWait > 0 ? sayWait!((int)MathF.Ceiling(secondsToWait)) : "";
        if (secondsToWait <= 0) button.SetEnabled(!IsBusy);
    }

    void SetBusy(bool isBusy)
    {
        IsBusy = isBusy;
        button.SetEnabled(!isBusy);
    }

    void GoOnFrom(InputField field)
    {
        var next = fields.SkipWhile(other => other != field).Skip(1).FirstOrDefault(other => other.Text.Length == 0);
        if (next == null) Submit();
        else next.Focus();
    }
}

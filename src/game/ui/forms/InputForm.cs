using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>
/// Fields that are sent together. Enter goes to the next empty one, and at last sends them; what is wrong gets the keyboard.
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

    /// <summary>What was sent has no answer yet.</summary>
    public bool IsBusy { get; private set; }

    /// <summary>One column: fields and what else belongs between them, and the button that sends them.</summary>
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

    /// <summary>Gives the first field that is still to fill the keyboard.</summary>
    public void Begin() => (Array.Find(fields, field => field.Text.Length == 0) ?? fields[0]).Focus();

    public void Submit()
    {
        if (IsBusy || secondsToWait > 0) return;
        problem.Text = "";
        // All of them tell, not only the first.
        var wrong = fields.Where(field => !field.Check()).ToList();
        if (wrong.Count > 0)
        {
            wrong[0].Focus();
            return;
        }
        SetBusy(true);
        send();
    }

    /// <summary>The answer came, and all was well.</summary>
    public void Finish() => SetBusy(false);

    /// <summary>The answer came, and something has to be typed anew.</summary>
    /// <param name="field">Where; none when it is no field's fault.</param>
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

    /// <summary>The answer came: it was too early to ask. The form can be sent again after some seconds.</summary>
    /// <param name="say">Tells how many are left.</param>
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

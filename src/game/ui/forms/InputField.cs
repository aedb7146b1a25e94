using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>A field of an <see cref="InputForm"/>, with a label above it and an error message below.</summary>
public sealed class InputField : Component
{
    public const float Height = 112;

    const float Top = (Height - LabelHeight) / 2, LabelHeight = 22, EyeSize = 40;

    readonly LocalizedText label;
    readonly TextInput input;
    readonly Frame bed;
    readonly Label problem;
    readonly Func<string, string> findProblem;
    readonly bool isPassword;

    InputField(LocalizedText label, TextInput input, Frame bed, Label problem, Func<string, string> findProblem)
    {
        (this.label, this.input, this.bed, this.problem, this.findProblem) = (label, input, bed, problem, findProblem);
        isPassword = input.IsPassword;
        var showFocus = input.FocusChanged;
        input.FocusChanged = hasFocus =>
        {
            showFocus?.Invoke(hasFocus);
            // An empty field shows no error yet, because the player may still fill it in.
            if (!hasFocus && Problem.Length == 0 && Text.Length > 0) Check();
            else ShowProblem();
        };
        input.Changed += () => Problem = "";
    }

    /// <summary>
    /// The text without leading and trailing spaces, which often come from pasting. In a password they are kept, as they may be
    /// intended.
    /// </summary>
    public string Text => isPassword ? input.Text : input.Text.Trim();

    public Func<string> Label
    {
        set => label.Text = value;
    }

    /// <summary>Fills in a text that is already known.</summary>
    public void Fill(string text)
    {
        input.Text = text;
        input.Caret = text.Length;
    }

    /// <summary>The error message below the field. It disappears when the player types.</summary>
    public string Problem
    {
        get => problem.Text;
        set
        {
            problem.Text = value;
            ShowProblem();
        }
    }

    internal TextInput Input => input;

    /// <param name="hint">The text in the field while it is empty.</param>
    /// <param name="findProblem">Returns what is wrong with a text, or an empty text if nothing is.</param>
    public static DisplayObject Create(
        out InputField field, Func<string> label, Func<string> hint, Func<string, string> findProblem, float width, int maxLength,
        bool isPassword = false)
    {
        var bed = Fields.Text(hint, out var input, width, maxLength, isPassword);
        if (isPassword) AddEye(bed, input, width);
        var problem = new Label
        {
            Style = Typography.Small,
            Color = Palette.Warning,
            MaxWidth = width - 8,
            ShrinkToFit = true,
            Align = TextAlign.Left,
            Pivot = Pivots.Left,
        };
        var question = Texts.Line(label, Typography.Small, Palette.Mist, width - 8, TextAlign.Left);
        field = new InputField(question.Get<LocalizedText>()!, input, bed.Get<Frame>()!, problem, findProblem);
        return new DisplayObject("Field")
        {
            Components = { new Frame(width, Height) { Color = default }, field },
            Children =
            {
                question.At(4 - width / 2, Top - 2),
                bed.At(0, Top - (LabelHeight + Fields.Height) / 2 - 2),
                new("Problem") { X = 4 - width / 2, Y = 10 - Top, Components = { problem } },
            },
        };
    }

    /// <summary>Returns whether the text is valid, and shows the error message if it isn't.</summary>
    public bool Check()
    {
        Problem = findProblem(Text);
        return Problem.Length == 0;
    }

    public void Focus() => input.Focus();

    void ShowProblem()
    {
        if (Problem.Length > 0) bed.BorderColor = Palette.Red;
        else if (input.HasFocus) bed.BorderColor = Palette.Brass;
    }

    /// <summary>Adds a button that shows and hides the password.</summary>
    static void AddEye(DisplayObject bed, TextInput input, float width)
    {
        var field = input.Object;
        input.Width -= EyeSize;
        field.X -= EyeSize / 2;
        DisplayObject eye = null!;
        eye = Buttons.Icon(Icons.Eye, Toggle, EyeSize, ButtonLook.Quiet).With(new ProtectDoubleClickView())
            .At((width - EyeSize - 12) / 2, 0);
        bed.Add(eye);

        void Toggle()
        {
            input.IsPassword = !input.IsPassword;
            eye.SetIcon(input.IsPassword ? Icons.Eye : Icons.EyeOff);
            input.Focus();
        }
    }
}

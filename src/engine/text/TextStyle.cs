namespace Zorvanta.Engine.Text;

/// <param name="Size">Height of the type in UI units.</param>
/// <param name="EvenDigits">Gives all digits the same width, for numbers that change.</param>
public readonly record struct TextStyle(float Size, TextWeight Weight = TextWeight.Regular, bool EvenDigits = false)
{
    /// <summary>From one line to the next.</summary>
    public float LineHeight => Size * 1.3f;
}

namespace Zorvanta.Engine.Text;

/// <param name="Size">The font size in UI units.</param>
/// <param name="EvenDigits">Gives all digits the same width, for numbers that change.</param>
public readonly record struct TextStyle(float Size, TextWeight Weight = TextWeight.Regular, bool EvenDigits = false)
{
    /// <summary>The distance from one line to the next.</summary>
    public float LineHeight => Size * 1.3f;
}

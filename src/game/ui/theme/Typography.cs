using Zorvanta.Engine.Text;

namespace Zorvanta.Game.Ui;

/// <summary>The text styles. No text is smaller than <see cref="Caption"/>.</summary>
public static class Typography
{
    /// <summary>A word that fills the screen, such as the result of a match.</summary>
    public static readonly TextStyle Display = new(64, TextWeight.Bold);

    public static readonly TextStyle Title = new(32, TextWeight.Bold);
    public static readonly TextStyle Heading = new(25, TextWeight.SemiBold);
    public static readonly TextStyle Body = new(21, TextWeight.Medium);
    public static readonly TextStyle Small = new(18, TextWeight.Medium);
    public static readonly TextStyle Caption = new(15.5f, TextWeight.SemiBold);

    /// <summary>The captions of buttons.</summary>
    public static readonly TextStyle Button = new(23, TextWeight.Bold);

    /// <summary>For numbers that change. All digits have the same width, so that they don't jump.</summary>
    public static readonly TextStyle Number = new(23, TextWeight.Bold, EvenDigits: true);
}

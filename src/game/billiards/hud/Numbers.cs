using System.Globalization;

namespace Zorvanta.Game.Billiards;

static class Numbers
{
    static readonly string[] Small =
        [.. Enumerable.Range(0, 200).Select(number => number.ToString(CultureInfo.InvariantCulture))];

    /// <summary>Returns a score as text. The score boards ask at every step, so common numbers are cached.</summary>
    public static string Text(int number) =>
        number >= 0 && number < Small.Length ? Small[number] : number.ToString(CultureInfo.InvariantCulture);
}

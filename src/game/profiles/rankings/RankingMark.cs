using Zorvanta.Engine.Display;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>A position in a ranking. The first three are shown as medals.</summary>
static class RankingMark
{
    const float Width = 70, MedalSize = 42;

    const int Medals = 3;

    /// <param name="hasPoints">Players without points get no medal.</param>
    public static DisplayObject Create(long position, bool hasPoints = true) => position > Medals || !hasPoints
        ? Texts.Line(() => MyUtils.NumberToPoints(position), Typography.Small, Palette.Mist, Width)
        : Marks.Place((int)position, MedalSize);

    /// <param name="medal">The name of a monthly medal, such as "first".</param>
    public static DisplayObject OfMonth(string medal) => medal switch
    {
        "first" => Create(1),
        "second" => Create(2),
        "third" => Create(3),
        _ => Marks.Medal(Palette.Lamp, MedalSize).With(Icons.Create(Icons.Star, MedalSize * 0.55f, Palette.Ivory)),
    };
}

using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>A place in a ranking; the first three are a medal.</summary>
static class RankingMark
{
    const float Width = 70, MedalSize = 42;

    static readonly SKColor[] Medals = [new(0xFFF2C14E), new(0xFFDCE0E2), new(0xFFD9935A)];

    /// <param name="hasPoints">Without any there is no medal.</param>
    public static DisplayObject Create(long position, bool hasPoints = true)
    {
        if (position > Medals.Length || !hasPoints)
        {
            return Texts.Line(() => MyUtils.NumberToPoints(position), Typography.Small, Palette.Mist, Width);
        }
        return Medal(Medals[position - 1], MedalSize).With(new DisplayObject("Place")
        {
            Components = { new Label { Text = $"{position}", Style = Typography.Number, Color = Palette.Ink } },
        });
    }

    /// <param name="medal">The name of a monthly medal, such as "first".</param>
    public static DisplayObject OfMonth(string medal) => medal switch
    {
        "first" => Create(1),
        "second" => Create(2),
        "third" => Create(3),
        _ => Medal(Palette.Lamp, MedalSize).With(Icons.Create(Icons.Star, MedalSize * 0.55f, Palette.Ivory)),
    };

    static DisplayObject Medal(SKColor metal, float size) => new("Medal")
    {
        Components =
        {
            new Frame(size, size, size / 2)
            {
                Color = metal,
                BottomColor = new SKColor((byte)(metal.Red * 0.72f), (byte)(metal.Green * 0.72f), (byte)(metal.Blue * 0.72f)),
                BorderColor = new SKColor(0x90FFFFFF),
                BorderWidth = 2,
                ShadowColor = Palette.Shadow,
                ShadowSize = 6,
                ShadowDrop = 2,
            },
        },
    };
}

using SkiaSharp;
using Zorvanta.Engine;
using Zorvanta.Engine.Resources;

namespace Zorvanta.Game.Slots;

/// <summary>The pictures of the mini slots. The blurred symbols of moving reels are made from the normal ones.</summary>
static class MiniSlotsPictures
{
    public const string Atlas = "mini-slots";

    const string BlurSuffix = "-blur";
    const float Size = 100, Blur = 13;

    public static string Symbol(int id) => $"symbol-{id}";

    public static string Blurred(int id) => Symbol(id) + BlurSuffix;

    public static bool IsBlurred(string name) => name.EndsWith(BlurSuffix, StringComparison.Ordinal);

    /// <summary>Loads and paints the pictures in the background before the player opens the machine.</summary>
    public static void Prepare(Stage stage)
    {
        var atlas = stage.Atlases[Atlas];
        float scale = 1 / stage.Screen.UnitsPerPixel;
        Task.Run(() =>
        {
            foreach (string name in atlas.Names)
            {
                var picture = atlas[name]!;
                picture.Prepare(new(picture.Width * scale, picture.Height * scale));
            }
        });
    }

    public static void AddTo(Atlas atlas)
    {
        for (int id = 1; id <= 9; id++)
        {
            string name = Symbol(id);
            atlas.Add(Blurred(id), () => new Picture(Size, Size, canvas =>
            {
                using var blur = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(0, Blur) };
                canvas.SaveLayer(blur);
                var sharp = atlas[name]!;
                canvas.Scale(Size / sharp.Width, Size / sharp.Height);
                sharp.PaintOn(canvas);
                canvas.Restore();
            }));
        }
    }
}

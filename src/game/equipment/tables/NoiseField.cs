using SkiaSharp;

namespace Zorvanta.Game.Equipment;

/// <summary>
/// Noise that tiles, computed once and read by all materials. Red is smooth noise, green is clouds (five octaves of it), and blue
/// is the distance to the border between two cells of a random mosaic. Computing it for every pixel would take seconds per table.
/// </summary>
static class NoiseField
{
    const int Size = 512;

    // Pixels per unit of the pattern. The shaders of the materials use the same numbers.
    const int NoiseScale = 4, CloudScale = 16, CellScale = 32;

    static readonly Lazy<SKImage> Image = new(Create);

    public static SKShader ToShader() => Image.Value.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat,
        new SKSamplingOptions(SKFilterMode.Linear));

    static SKImage Create()
    {
        var pixels = new SKColor[Size * Size];
        Parallel.For(0, Size, y =>
        {
            for (int x = 0; x < Size; x++)
            {
                float clouds = 0, part = 0.5f;
                for (int octave = 0, scale = CloudScale; octave < 5; octave++, scale /= 2, part /= 2)
                    clouds += part * Noise(x, y, scale, octave + 1);
                pixels[y * Size + x] = new SKColor(Byte(Noise(x, y, NoiseScale, 0)), Byte(clouds), Byte(Cells(x, y)));
            }
        });
        using var bitmap = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Opaque))
        {
            Pixels = pixels,
        };
        return SKImage.FromBitmap(bitmap);
    }

    static float Noise(int x, int y, int scale, int seed)
    {
        int count = Size / scale, column = x / scale, row = y / scale;
        float u = Smooth((float)x / scale - column), v = Smooth((float)y / scale - row);
        float top = Mix(At(column, row), At(column + 1, row), u), bottom = Mix(At(column, row + 1), At(column + 1, row + 1), u);
        return Mix(top, bottom, v);

        float At(int i, int j) => Random(i % count, j % count, seed);
    }

    static float Cells(int x, int y)
    {
        const int count = Size / CellScale;
        float u = (float)x / CellScale, v = (float)y / CellScale;
        float first = 9, second = 9;
        for (int j = (int)v - 1; j <= (int)v + 1; j++)
        {
            for (int i = (int)u - 1; i <= (int)u + 1; i++)
            {
                int column = (i + count) % count, row = (j + count) % count;
                float dx = i + Random(column, row, 20) - u, dy = j + Random(column, row, 21) - v;
                float distance = MathF.Sqrt(dx * dx + dy * dy);
                second = Math.Min(second, Math.Max(first, distance));
                first = Math.Min(first, distance);
            }
        }
        return second - first;
    }

    static float Random(int x, int y, int seed)
    {
        uint h = (uint)x * 374761393u + (uint)y * 668265263u + (uint)seed * 2246822519u;
        h = (h ^ (h >> 13)) * 1274126177u;
        return ((h ^ (h >> 16)) & 0xFFFF) / 65535f;
    }

    static float Smooth(float t) => t * t * (3 - 2 * t);
    static float Mix(float a, float b, float t) => a + (b - a) * t;
    static byte Byte(float value) => (byte)(Math.Clamp(value, 0, 1) * 255);
}

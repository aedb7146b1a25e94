using System.Numerics;
using SkiaSharp;
using Zorvanta.Engine.Text;

namespace Zorvanta.Game.Equipment;

/// <summary>
/// Draws a ball as a sphere that turns, reflects the lamp above the table, and takes on some colour of the cloth below.
/// </summary>
public sealed class BallPainter : IDisposable
{
    const int NumberSize = 128;

    static readonly SKRuntimeEffect Effect = SKRuntimeEffect.CreateShader("""
        uniform float radius; uniform float pixel; uniform float3x3 turn; uniform float2 lamp; uniform float3 colour;
        uniform float3 dots; uniform float3 cloth;
        uniform float kind; uniform shader number;

        // The part of a pixel that the digits cover. Balls are so small that a single sample would leave gaps in them.
        float ink(float3 p, float soft) {
            float2 at = float2(p.z > 0.0 ? p.x : -p.x, p.y);
            float sum = 0.0;
            for (int i = 0; i < 9; i++) {
                float2 part = float2(float(i / 3) - 1.0, mod(float(i), 3.0) - 1.0) * 0.3 * soft;
                sum += number.eval(((at + part) / 0.56 * 0.5 + 0.5) * 128.0).a;
            }
            return sum / 9.0;
        }

        // "rim" is 0 at the edge of the ball, where no dots are drawn because they would look like notches.
        float3 paint(float3 p, float soft, float rim) {
            if (kind < 0.5) return colour;
            if (kind < 1.5) {
                float3 a = abs(p);
                float most = max(a.x, max(a.y, a.z));
                return mix(colour, dots, rim * smoothstep(0.955 - 0.3 * soft, 0.955 + 0.3 * soft, most));
            }
            const float3 ivory = float3(0.97, 0.95, 0.9);
            float3 c = colour;
            if (kind > 2.5) c = mix(colour, ivory, smoothstep(0.52 - soft, 0.52 + soft, abs(p.y)));
            float away = length(p.xy);
            if (away < 0.7) {
                c = mix(ivory, c, smoothstep(0.56 - soft, 0.56 + soft, away));
                c = mix(c, float3(0.05), ink(p, soft));
            }
            return c;
        }

        half4 main(float2 at) {
            float2 d = at / radius;
            float l = dot(d, d);
            if (l > 1.0) return half4(0);
            float3 n = float3(d, sqrt(1.0 - l));
            float3 c = paint(turn * n, 1.2 * pixel / radius, smoothstep(0.1, 0.45, n.z));

            // "lamp" is the horizontal distance from the ball to the lamp, divided by the height of the lamp.
            float3 light = normalize(float3(lamp, 1.0));
            float lit = max(dot(n, light), 0.0);
            float under = 1.0 - n.z;
            c *= 0.34 + 0.72 * lit;
            c = mix(c, cloth * 0.55, 0.55 * under * under * under);

            // The reflection of the lamp, small and soft. It is moved away from the middle, where the number is.
            float2 gleam = d - 0.62 * lamp * inversesqrt(dot(lamp, lamp) + 0.05);
            c += 0.75 * exp(-42.0 * dot(gleam, gleam));
            c += 0.12 * pow(under, 4.0);
            half edge = half(saturate((1.0 - sqrt(l)) * radius / pixel));
            return half4(half3(saturate(c)) * edge, edge);
        }
        """, out string errors) ?? throw new InvalidOperationException(errors);

    static readonly SKImage NoNumber = Number(0);
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    readonly SKPaint paint = new();
    readonly SKRuntimeEffectUniforms uniforms = new(Effect);
    readonly SKRuntimeEffectChildren children = new(Effect);
    readonly float[] turn = new float[9];
    readonly float[] lamp = new float[2];
    (float Radius, float Pixel, Quaternion Turn, SKPoint Lamp) drawn;

    public BallPainter(BallSkin skin, SKColor cloth)
    {
        Skin = skin;
        children["number"] = (skin.Number == 0 ? NoNumber : Number(skin.Number)).ToShader(
            SKShaderTileMode.Decal, SKShaderTileMode.Decal, Smooth);
        // On a cloth of a similar colour, the ball is drawn brighter and with a dark edge.
        float likeness = Likeness(skin.Colour, cloth);
        uniforms["colour"] = Rgb(skin.Colour).Select(part => part * (1 + 0.45f * likeness)).ToArray();
        uniforms["dots"] = Rgb(skin.Dots ?? skin.Colour);
        uniforms["cloth"] = Rgb(cloth).Select(part => part * (1 - likeness)).ToArray();
        uniforms["kind"] = skin.Number > 0 ? skin.IsStriped ? 3f : 2f : skin.Dots != null ? 1f : 0f;
    }

    public BallSkin Skin { get; }

    /// <summary>
    /// The orientation of a ball before the first shot. Its number can be read, and each ball is turned differently.
    /// </summary>
    public static Quaternion AtRest(int number)
    {
        return Quaternion.CreateFromYawPitchRoll(Angle(0.618f, 0.42f), Angle(0.755f, 0.42f), Angle(0.570f, 0.5f));

        // Multiples of these fractions, modulo 1, are spread evenly.
        float Angle(float share, float most) => ((number + 1) * share % 1 * 2 - 1) * most;
    }

    /// <summary>Draws the ball around the origin of the canvas. y grows downwards.</summary>
    /// <param name="towardsLamp">
    /// The horizontal distance from the ball to the lamp, divided by the height of the lamp above the table.
    /// </param>
    public void Draw(SKCanvas canvas, float radius, Quaternion orientation, SKPoint towardsLamp, float alpha = 1)
    {
        // The shader is kept as long as nothing changes.
        var matrix = canvas.TotalMatrix;
        float pixel = 1 / MathF.Sqrt(matrix.ScaleX * matrix.ScaleX + matrix.SkewY * matrix.SkewY);
        if (paint.Shader == null || drawn != (radius, pixel, orientation, towardsLamp))
        {
            drawn = (radius, pixel, orientation, towardsLamp);
            SetTurn(orientation);
            (lamp[0], lamp[1]) = (towardsLamp.X, towardsLamp.Y);
            uniforms["radius"] = radius;
            uniforms["pixel"] = pixel;
            uniforms["turn"] = turn;
            uniforms["lamp"] = lamp;
            paint.Shader?.Dispose();
            paint.Shader = Effect.ToShader(uniforms, children);
        }
        paint.Color = SKColors.White.WithAlpha((byte)(alpha * 255));
        canvas.DrawRect(-radius, -radius, 2 * radius, 2 * radius, paint);
    }

    public void Dispose()
    {
        paint.Shader?.Dispose();
        paint.Dispose();
        uniforms.Dispose();
        children.Dispose();
    }

    // The matrix that leads from the visible side to the paint: the inverse of the orientation, column by column.
    void SetTurn(Quaternion orientation)
    {
        var inverse = Quaternion.Conjugate(orientation);
        for (int i = 0; i < 3; i++)
        {
            var column = Vector3.Transform(i == 0 ? Vector3.UnitX : i == 1 ? Vector3.UnitY : Vector3.UnitZ, inverse);
            (turn[3 * i], turn[3 * i + 1], turn[3 * i + 2]) = (column.X, column.Y, column.Z);
        }
    }

    static SKImage Number(int number)
    {
        using var surface = SKSurface.Create(new SKImageInfo(NumberSize, NumberSize));
        if (number > 0)
        {
            // The bar distinguishes a 6 from a 9.
            bool hasBar = number is 6 or 9;
            using var font = new SKFont(Typefaces.Get(TextWeight.Bold), hasBar ? 92 : number < 10 ? 108 : 84);
            using var ink = new SKPaint { IsAntialias = true };
            float foot = NumberSize / 2 + font.Size * (hasBar ? 0.26f : 0.36f);
            surface.Canvas.DrawText(number.ToString(), NumberSize / 2, foot, SKTextAlign.Center, font, ink);
            if (hasBar) surface.Canvas.DrawRect(NumberSize / 2 - 26, foot + 11, 52, 11, ink);
        }
        return surface.Snapshot();
    }

    /// <summary>Returns 1 for equal colours, and 0 for clearly different ones.</summary>
    static float Likeness(SKColor one, SKColor other)
    {
        float apart = Rgb(one).Zip(Rgb(other), (a, b) => MathF.Abs(a - b)).Sum();
        return Math.Max(0, 1 - apart / 0.7f);
    }

    static float[] Rgb(SKColor colour) => [colour.Red / 255f, colour.Green / 255f, colour.Blue / 255f];
}

using SkiaSharp;

namespace Zorvanta.Game.Equipment;

/// <summary>
/// Paints the threads of the cloth. They are too fine to be seen one by one, but keep the cloth from looking painted.
/// </summary>
static class ClothWeave
{
    static readonly SKRuntimeEffect Effect = SKRuntimeEffect.CreateShader("""
        float hash(float2 p) {
            float3 q = fract(float3(p.xyx) * 0.1031);
            q += dot(q, q.yzx + 33.33);
            return fract((q.x + q.y) * q.z);
        }
        half4 main(float2 p) {
            float across = hash(floor(float2(p.x * 0.5, p.y * 3.4))), down = hash(floor(float2(p.x * 3.4, p.y * 0.5)) + 99.0);
            float nap = hash(floor(p * 4.0) + 7.0);
            float v = (across + down + nap) / 3.0 - 0.5;
            half a = half(abs(v) * 0.19);
            return v > 0.0 ? half4(a, a, a, a) : half4(0, 0, 0, a);
        }
        """, out string errors) ?? throw new InvalidOperationException(errors);

    public static void Paint(SKCanvas canvas, SKRect area)
    {
        using var uniforms = new SKRuntimeEffectUniforms(Effect);
        using var shader = Effect.ToShader(uniforms);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawRect(area, paint);
    }
}

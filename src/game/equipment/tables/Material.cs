/*
 * Turns a material into a Skia shader that paints its pattern. ToShader takes the compiled effect
 * for the kind from a cache, or has Compile build it from the shared helper functions, the kind's
 * pattern and a small main function. Colours and seed are passed as uniforms on each call, so
 * materials of one kind share one effect and differ only in these values. The noise comes from the
 * tiling image of NoiseField, which is bound as a child shader. A new kind needs an entry in
 * Patterns, or its first use throws.
 */
using System.Collections.Concurrent;
using SkiaSharp;

namespace Zorvanta.Game.Equipment;

/// <summary>A surface in three colours. Its pattern is measured in centimetres and runs along the x axis.</summary>
public sealed record Material(MaterialKind Kind, SKColor Base, SKColor Second, SKColor Accent)
{
    /// <summary>
    /// The factors 4, 16 and 32 turn pattern units into pixels of the noise image and must equal
    /// NoiseScale, CloudScale and CellScale in NoiseField. As that image is 512 pixels wide and
    /// repeats, noise repeats after 128 units, clouds after 32 and cells after 16. Small factors in
    /// a pattern stretch this: clouds(p * 0.02) repeats only after 1600 cm.
    /// </summary>
    const string Noise = """
        uniform float3 base; uniform float3 second; uniform float3 accent; uniform float seed; uniform shader field;

        float noise(float2 p) { return field.eval(p * 4.0).r; }
        float clouds(float2 p) { return field.eval(p * 16.0).g; }
        float cells(float2 p) { return field.eval(p * 32.0).b; }
        float hash(float2 p) {
            float3 q = fract(float3(p.xyx) * 0.1031);
            q += dot(q, q.yzx + 33.33);
            return fract((q.x + q.y) * q.z);
        }

        """;

    /// <summary>
    /// Bodies of the SkSL function surface(p), which must return a float3. They are compiled at the
    /// first use of a kind, so a mistake in one shows up then and not in the C# build. In Planks,
    /// for example, rows are 4.6 cm high and boards 62 cm long, and a hash of the row shifts it by
    /// up to 90 cm so that the joints do not line up. Where a new row starts, gap is 0 and the
    /// colour drops to 35 %; from a gap of 0.35 cm on it has its full strength.
    /// </summary>
    static readonly Dictionary<MaterialKind, string> Patterns = new()
    {
        [MaterialKind.Lacquer] = "return mix(base, second, clouds(p * 0.02) * 0.5);",

        [MaterialKind.Wood] = """
            float bend = clouds(float2(p.x * 0.012, p.y * 0.06)) * 9.0;
            float ring = 0.5 + 0.5 * sin((p.y + bend) * 2.1 + 0.6 * noise(p * float2(0.05, 0.8)));
            float pore = noise(float2(p.x * 0.35, p.y * 14.0));
            float3 c = mix(base, second, ring * 0.55 + 0.35 * clouds(float2(p.x * 0.04, p.y * 1.7)));
            return mix(c, accent, smoothstep(0.62, 1.0, pore) * 0.45);
            """,

        [MaterialKind.Planks] = """
            float row = floor(p.y / 4.6);
            float along = p.x + hash(float2(row, 3.0)) * 90.0;
            float board = floor(along / 62.0);
            float tone = hash(float2(row, board));
            float bend = clouds(float2(p.x * 0.02, p.y * 0.2) + tone * 30.0) * 5.0;
            float grain = 0.5 + 0.5 * sin((p.y + bend) * 3.4);
            float3 c = mix(base, second, grain * 0.4 + tone * 0.5);
            float gap = min(fract(p.y / 4.6) * 4.6, fract(along / 62.0) * 62.0);
            c = mix(c, accent, 0.5 * smoothstep(0.6, 1.0, noise(float2(p.x * 0.3, p.y * 10.0))));
            return c * (0.35 + 0.65 * smoothstep(0.0, 0.35, gap));
            """,

        [MaterialKind.Marble] = """
            float2 q = p * 0.045 + 1.6 * float2(clouds(p * 0.03 + 5.0), clouds(p * 0.03 + 41.0));
            float vein = 1.0 - abs(2.0 * clouds(q * 1.7) - 1.0);
            float fine = 1.0 - abs(2.0 * clouds(q * 4.3 + 9.0) - 1.0);
            float3 c = mix(base, second, smoothstep(0.35, 0.8, clouds(q)) * 0.6);
            return mix(c, accent, 0.75 * pow(vein, 14.0) + 0.35 * pow(fine, 18.0));
            """,

        [MaterialKind.Concrete] = """
            float3 c = mix(base, second, clouds(p * 0.07));
            c = mix(c, accent, 0.35 * smoothstep(0.72, 0.9, noise(p * 1.9)));
            return c * (0.9 + 0.2 * noise(p * 7.0));
            """,

        [MaterialKind.Basalt] = """
            float2 q = p * 0.11 + 0.5 * float2(noise(p * 0.2), noise(p * 0.2 + 31.0));
            float crack = cells(q);
            float3 c = mix(base, second, clouds(p * 0.3)) * (0.75 + 0.5 * smoothstep(0.0, 0.4, crack));
            float heat = smoothstep(0.3, 0.75, clouds(p * 0.035 + 3.0));
            c = mix(c, accent, heat * (0.75 * smoothstep(0.25, 0.0, crack)));
            return mix(c, mix(accent, float3(1.0, 0.85, 0.5), 0.7), heat * smoothstep(0.07, 0.0, crack));
            """,

        [MaterialKind.Ice] = """
            float2 q = p * 0.05 + 0.8 * float2(noise(p * 0.06), noise(p * 0.06 + 31.0));
            float crack = min(cells(q), 0.6 * cells(q * 2.7 + 8.0) + 0.05);
            float3 c = mix(base, second, smoothstep(0.25, 0.75, clouds(p * float2(0.05, 0.09))));
            return mix(c, accent, 0.6 * smoothstep(0.06, 0.0, crack) + 0.12 * smoothstep(0.5, 0.0, crack));
            """,

        [MaterialKind.Night] = """
            float cloud = smoothstep(0.35, 0.8, clouds(p * 0.018 + 1.5 * clouds(p * 0.02)));
            float3 c = mix(base, second, cloud);
            c = mix(c, accent, 0.35 * smoothstep(0.5, 0.85, clouds(p * 0.03 + 70.0)) * cloud);
            float2 cell = floor(p * 0.55), at = fract(p * 0.55) - 0.5;
            float chance = hash(cell + 9.0);
            float2 off = 0.6 * (float2(hash(cell), hash(cell + 5.0)) - 0.5);
            float size = 0.05 + 0.16 * fract(chance * 91.0);
            return c + step(0.86, chance) * smoothstep(size, 0.0, length(at - off)) * (0.35 + 0.65 * fract(chance * 37.0));
            """,

        [MaterialKind.Fabric] = """
            float weave = 0.5 + 0.25 * (sin(p.x * 4.2) + sin(p.y * 4.2));
            float3 c = mix(base, second, 0.55 * clouds(p * 0.05) + 0.3 * weave);
            float2 m = abs(fract(p / 26.0) - 0.5);
            float figure = abs(m.x + m.y - 0.32);
            return mix(c, accent, 0.35 * smoothstep(0.02, 0.008, figure) + 0.35 * smoothstep(0.05, 0.03, m.x + m.y));
            """,

        [MaterialKind.Wallpaper] = """
            float stripe = smoothstep(0.48, 0.5, abs(fract(p.x / 22.0) - 0.5) * 2.0);
            float3 c = mix(base, second, stripe * 0.5 + 0.3 * clouds(p * 0.04));
            float2 q = float2(p.x / 22.0, p.y / 30.0 + 0.5 * floor(p.x / 22.0));
            float2 d = abs(fract(q) - 0.5);
            float leaf = length(float2(d.x * 2.4, d.y)) + 0.08 * cos(atan(d.y, d.x) * 10.0);
            return mix(c, accent, 0.4 * smoothstep(0.03, 0.0, abs(leaf - 0.3)) + 0.3 * smoothstep(0.02, 0.0, abs(leaf - 0.16)));
            """,

        [MaterialKind.Tiles] = """
            float2 tile = floor(p / 24.0), at = abs(fract(p / 24.0) - 0.5);
            float edge = 0.5 - max(at.x, at.y);
            float3 c = mix(base, second, hash(tile)) * (0.85 + 0.3 * clouds(p * 0.05));
            return mix(c, accent, 0.5 * smoothstep(0.012, 0.0, edge) + 0.12 * smoothstep(0.12, 0.0, edge));
            """,
    };

    /// <summary>
    /// Effects stay here for the life of the process and are shared, so nobody may dispose one.
    /// Threads that ask for a new kind at the same moment may both compile it, but one result is
    /// stored and returned to both.
    /// </summary>
    static readonly ConcurrentDictionary<MaterialKind, SKRuntimeEffect> Effects = [];

    /// <param name="seed">Shifts the pattern, so that two parts of the same material differ.</param>
    /// <param name="matrix">Rotates or scales the pattern.</param>
    public SKShader ToShader(float seed = 0, SKMatrix? matrix = null)
    {
        var effect = Effects.GetOrAdd(Kind, Compile);
        // The keys must match the names of the uniforms declared in Noise.
        using var uniforms = new SKRuntimeEffectUniforms(effect)
        {
            ["base"] = Rgb(Base),
            ["second"] = Rgb(Second),
            ["accent"] = Rgb(Accent),
            ["seed"] = seed,
        };
        using var field = NoiseField.ToShader();
        // These wrappers are only needed to build the shader, which holds its own references to
        // the data and the noise, so they can be disposed on return.
        using var children = new SKRuntimeEffectChildren(effect) { ["field"] = field };
        // Without a matrix, one canvas unit is one centimetre of the pattern; a scale of 2 draws
        // it twice as large. The caller owns the returned shader.
        return effect.ToShader(uniforms, children, matrix ?? SKMatrix.Identity);
    }

    static SKRuntimeEffect Compile(MaterialKind kind)
    {
        // The helpers come first because SkSL wants functions declared before they are used. A
        // seed of 1 moves the pattern by 311.7 units in both x and y. Clamping is needed because
        // patterns can leave the range: Concrete multiplies its colour by up to 1.1.
        string source = Noise + "float3 surface(float2 p) {\n" + Patterns[kind] + "\n}\n"
            + "half4 main(float2 p) { return half4(half3(saturate(surface(p + seed * 311.7))), 1); }";
        // CreateShader returns null on an error. As the exception leaves GetOrAdd without storing
        // anything, the next use of the kind compiles again.
        return SKRuntimeEffect.CreateShader(source, out string errors)
            ?? throw new InvalidOperationException($"{kind}: {errors}");
    }

    /// <summary>
    /// Scales 0 to 255 down to 0 to 1, so 0x33 becomes 0.2. Alpha is dropped, and main returns
    /// opaque pixels.
    /// </summary>
    static float[] Rgb(SKColor colour) => [colour.Red / 255f, colour.Green / 255f, colour.Blue / 255f];
}

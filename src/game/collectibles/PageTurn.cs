using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;

namespace Zorvanta.Game.Collectibles;

/// <summary>
/// Animates the turning of pages. A leaf bends, shows its back, and comes to rest on the other side. If the player turns pages
/// quickly, several leaves move at the same time. During the animation, pictures replace the pages.
/// </summary>
public sealed class PageTurn : Widget
{
    const float Seconds = 0.6f, Bend = 1.2f, EyeDistance = 2400;
    const int Strips = 28;

    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    readonly SKPaint paint = new() { IsAntialias = true };

    /// <summary>The leaves in motion, in the order of the book.</summary>
    readonly List<Leaf> leaves = [];

    SKImage? left;

    public bool IsRunning => leaves.Count > 0;

    /// <summary>Keeps a picture of the current pages, before they change.</summary>
    public void Begin(DisplayObject spread)
    {
        left?.Dispose();
        left = Capture(spread);
    }

    /// <summary>Turns to the pages as they look now.</summary>
    public void Play(DisplayObject spread, bool isForward)
    {
        var reached = Capture(spread);
        // If a leaf is still moving the other way, the player has changed their mind, and it is turned back.
        var leaf = isForward ? leaves.Find(leaf => !leaf.IsForward) : leaves.FindLast(leaf => leaf.IsForward);
        if (leaf != null)
        {
            left!.Dispose();
            leaf.Reach(reached, isForward);
        }
        else if (isForward)
        {
            leaves.Add(leaf = new Leaf(left!, reached, isForward));
        }
        else
        {
            leaves.Insert(0, leaf = new Leaf(reached, left!, isForward));
        }
        left = null;
        Turn(leaf);
    }

    public override void Draw(SKCanvas canvas, float alpha)
    {
        if (!IsRunning) return;
        DrawHalf(canvas, leaves[0].Front, 0);
        DrawHalf(canvas, leaves[^1].Back, Width / 2);
        // On the right side, the earlier leaves of the book are on top, on the left side the later ones.
        for (int i = leaves.Count - 1; i >= 0; i--) if (leaves[i].Share < 0.5f) DrawLeaf(canvas, leaves[i]);
        foreach (var leaf in leaves) if (leaf.Share >= 0.5f) DrawLeaf(canvas, leaf);
    }

    protected override void Describe(Look look)
    {
        foreach (var leaf in leaves)
        {
            look.Add(leaf);
            look.Add(leaf.Share);
        }
    }

    protected override void OnDestroyed()
    {
        foreach (var leaf in leaves) leaf.Dispose();
        leaves.Clear();
        left?.Dispose();
        paint.Dispose();
    }

    void Turn(Leaf leaf)
    {
        float share = leaf.Share, bend = leaf.Bend, end = leaf.IsForward ? 1 : 0;
        leaf.Way?.Stop();
        leaf.Way = Object.Animate(Seconds, way =>
        {
            leaf.Share = share + (end - share) * way;
            leaf.Bend = bend + ((leaf.IsForward ? Bend : -Bend) - bend) * way;
        }, Ease.InOut);
        leaf.Way.Finished = () =>
        {
            leaves.Remove(leaf);
            leaf.Dispose();
        };
    }

    SKImage Capture(DisplayObject spread)
    {
        float scale = 1 / Stage.Screen.UnitsPerPixel;
        return Stage.Capture(spread, (int)MathF.Ceiling(Width * scale), (int)MathF.Ceiling(Height * scale));
    }

    void DrawHalf(SKCanvas canvas, SKImage spread, float left)
    {
        var part = SKRect.Create(left / Width * spread.Width, 0, spread.Width / 2f, spread.Height);
        canvas.DrawImage(spread, part, SKRect.Create(left, 0, Width / 2, Height), Smooth, paint);
    }

    void DrawLeaf(SKCanvas canvas, Leaf leaf)
    {
        float middle = Width / 2, lift = MathF.Sin(leaf.Share * MathF.PI);
        paint.Color = SKColors.Black.WithAlpha((byte)(70 * lift));
        canvas.DrawRect(leaf.Share < 0.5f ? middle : 0, 0, middle, Height, paint);
        paint.Color = SKColors.White;

        // From the spine outwards. The parts that are bent over show the back of the leaf.
        var inner = new SKPoint(0, 0);
        for (int i = 0; i < Strips; i++)
        {
            float angle = leaf.Share * MathF.PI + leaf.Bend * lift * ((i + 0.5f) / Strips - 0.4f);
            var (height, slope) = MathF.SinCos(Math.Clamp(angle, 0, MathF.PI));
            var outer = inner + new SKPoint(slope * middle / Strips, height * middle / Strips);
            DrawStrip(canvas, slope >= 0 ? leaf.Front : leaf.Back, i, inner, outer, slope);
            inner = outer;
        }
    }

    void DrawStrip(SKCanvas canvas, SKImage spread, int index, SKPoint inner, SKPoint outer, float slope)
    {
        SKPoint[] corners = [At(inner, -1), At(outer, -1), At(outer, 1), At(inner, 1)];
        float from = index / (float)Strips, to = (index + 1) / (float)Strips;
        if (slope < 0) (from, to) = (-from, -to);
        float left = (1 + from) * spread.Width / 2, right = (1 + to) * spread.Width / 2;
        SKPoint[] picture = [new(left, 0), new(right, 0), new(right, spread.Height), new(left, spread.Height)];
        byte light = (byte)(255 * (0.62f + 0.38f * MathF.Abs(slope)));
        var color = new SKColor(light, light, light);
        using var shader = spread.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Smooth);
        paint.Shader = shader;
        canvas.DrawVertices(
            SKVertexMode.TriangleFan, corners, picture, [color, color, color, color], SKBlendMode.Modulate, null, paint);
        paint.Shader = null;
    }

    /// <summary>The perspective: what is farther up is closer to the viewer, and so larger.</summary>
    SKPoint At(SKPoint place, int side)
    {
        float size = EyeDistance / (EyeDistance - place.Y);
        return new(Width / 2 + place.X * size, Height / 2 * (1 + side * size));
    }

    /// <summary>A leaf in motion. Its front belongs to the pages before it, its back to the pages after it.</summary>
    sealed class Leaf(SKImage front, SKImage back, bool isForward) : IDisposable
    {
        public SKImage Front { get; private set; } = front;
        public SKImage Back { get; private set; } = back;
        public bool IsForward { get; private set; } = isForward;

        /// <summary>How far it has turned, from 0 on the right to 1 on the left.</summary>
        public float Share { get; set; } = isForward ? 0 : 1;

        public float Bend { get; set; } = isForward ? PageTurn.Bend : -PageTurn.Bend;
        public Tween? Way { get; set; }

        /// <summary>Changes the direction. The pages that it leads to may have changed since the leaf was last there.</summary>
        public void Reach(SKImage opening, bool forward)
        {
            (forward ? Back : Front).Dispose();
            if (forward) Back = opening;
            else Front = opening;
            IsForward = forward;
        }

        public void Dispose()
        {
            Front.Dispose();
            Back.Dispose();
        }
    }
}

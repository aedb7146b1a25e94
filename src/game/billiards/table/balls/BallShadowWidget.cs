using SkiaSharp;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Billiards;

public sealed class BallShadowWidget : Widget
{
    public override void Draw(SKCanvas canvas, float alpha)
    {
        canvas.Translate(Width / 2, Height / 2);
        BallShadow.Draw(canvas, Width / 2, alpha);
    }
}

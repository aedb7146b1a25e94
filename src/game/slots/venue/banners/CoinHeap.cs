using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>A heap of coins that slides into a lower corner of the screen and out again.</summary>
public sealed class CoinHeap(bool isRight) : Component
{
    const int Rows = 7;
    const float CoinSize = 76, Step = 50, RowHeight = 36, Width = Rows * Step + CoinSize, ScreenBottom = -360;

    float Outside => isRight ? Width : -Width;

    public static DisplayObject Create(bool isRight)
    {
        var heap = new DisplayObject("Heap") { IsActive = false };
        var random = new Random(isRight ? 1 : 2);
        // The lower rows are longer and drawn in front.
        for (int row = Rows - 1; row >= 0; row--)
        {
            for (int place = Rows - 1 - row; place >= 0; place--)
            {
                float x = (place + 0.3f * random.NextSingle()) * Step;
                var coin = Icons.Create(Icons.Coin, CoinSize).At(isRight ? -x : x, row * RowHeight + 8 * random.NextSingle());
                coin.Rotation = 60 * (random.NextSingle() - 0.5f);
                heap.Add(coin);
            }
        }
        return new DisplayObject("Edge")
        {
            Y = ScreenBottom + CoinSize / 4,
            Components = { new MyAnchors { LeftAnchor = isRight ? null : 0 } },
        }.With(heap.With(new CoinHeap(isRight)));
    }

    public void SlideIn()
    {
        Object.IsActive = true;
        Object.X = Outside;
        Object.MoveTo(0, 0, 0.6f, Ease.OutExpo);
    }

    public void SlideOut() => Object.MoveTo(Outside, 0, 0.3f, Ease.OutExpo).Finished = () => Object.IsActive = false;
}

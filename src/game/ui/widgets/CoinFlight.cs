using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;

namespace Zorvanta.Game.Ui;

/// <summary>Lets coins fly one after the other from a heap to the player's purse, each with a sound when it arrives.</summary>
static class CoinFlight
{
    const float Size = 40, FlightTime = 0.8f, Interval = 0.07f, Leap = 130;

    /// <param name="sky">The object to which the coins are added. They fly above its other contents.</param>
    public static void Start(
        DisplayObject sky, DisplayObject heap, DisplayObject purse, Random random, IFXManager fxManager, int count = 14)
    {
        SKPoint from = sky.FromStage(heap.StagePosition), to = sky.FromStage(purse.StagePosition);
        for (int i = 0; i < count; i++)
        {
            var coin = Icons.Create(Icons.Coin, Size).At(from.X, from.Y);
            coin.Alpha = 0;
            sky.Add(coin);
            // Each coin takes its own path: first aside, then in a curve to the purse.
            float angle = random.NextSingle() * MathF.Tau;
            var turn = new SKPoint(from.X + Leap * MathF.Cos(angle), from.Y + Leap * MathF.Sin(angle));
            var flight = coin.Animate(FlightTime, share =>
            {
                float left = 1 - share;
                coin.X = left * left * from.X + 2 * left * share * turn.X + share * share * to.X;
                coin.Y = left * left * from.Y + 2 * left * share * turn.Y + share * share * to.Y;
                coin.Alpha = Math.Min(1, share * 8);
            }, Ease.InOut);
            flight.Delay = i * Interval;
            flight.Finished = () =>
            {
                coin.Destroy();
                fxManager.Play(FXConst.COIN, 1, pitch: 0.95f + 0.1f * random.NextSingle());
                purse.Scale = 1.12f;
                purse.ScaleTo(1, Motion.Short, Ease.OutQuad);
            };
        }
    }
}

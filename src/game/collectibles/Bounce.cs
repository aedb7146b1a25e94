using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;

namespace Zorvanta.Game.Collectibles;

/// <summary>Makes a number bounce after it has changed.</summary>
sealed class Bounce : Component
{
    const float Largest = 1.5f, Seconds = 0.9f;

    protected override void OnCreated() => Object.ScaleTo(Largest, Seconds, Ease.OutBounce).Finished =
        () => Object.ScaleTo(1, Seconds, Ease.OutBounce);
}

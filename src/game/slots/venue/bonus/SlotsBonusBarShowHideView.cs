using Zorvanta.Engine.Tweens;

namespace Zorvanta.Game.Slots;

/// <summary>
/// A bonus bar like a neon sign. Its items light up in place, and from time to time the whole bar fades out and in.
/// </summary>
public sealed class SlotsBonusBarShowHideView(SlotsTheme theme) : SlotsBonusBarView(theme)
{
    const float FadeTime = 1, RestTime = 7;

    bool isAlphaLoopRunning;

    protected override void ShowItems(int before, int count)
    {
        for (int i = 0; i < Items; i++) BonusItems[i].IsActive = i < count;
        if (isAlphaLoopRunning) return;
        isAlphaLoopRunning = true;
        GoOut();
    }

    void GoOut() => Bar.FadeTo(0, FadeTime).Finished =
        () => Bar.FadeTo(1, FadeTime).Finished = () => Bar.After(RestTime, GoOut);
}

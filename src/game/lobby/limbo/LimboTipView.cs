using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>Tips to read while one waits.</summary>
public sealed class LimboTipView(LocalizedText text) : View
{
    const int IntervalMillis = 12000;
    const float FadeTime = 0.5f;

    int count, shown, interval;

    [Inject] public MyTimer Timer { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        while (Trans.Get($"Tips/TIP_{count + 1}").Length > 0) count++;
        Object.IsActive = count > 0;
        SetTip();
        interval = Timer.SetInterval(() => Object.FadeTo(0, FadeTime).Finished = () =>
        {
            SetTip();
            Object.FadeTo(1, FadeTime);
        }, IntervalMillis);
    }

    public void Hide()
    {
        Timer.ClearInterval(interval);
        Object.FadeTo(0, FadeTime).Finished = () => Object.IsActive = false;
    }

    /// <summary>Never the same one twice in a row.</summary>
    void SetTip()
    {
        if (count == 0) return;
        shown = (shown + Stage.Services.Random.Next(1, Math.Max(2, count))) % count;
        text.Text = () => Trans.Get($"Tips/TIP_{shown + 1}");
    }
}

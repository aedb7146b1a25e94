using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>
/// A number of the server that is asked for again and again, ever more seldom the longer nobody cares: after 3 seconds, 4, 5…
/// </summary>
/// <param name="request">Asks for the number.</param>
/// <param name="describe">Says what there are so many of.</param>
public sealed class LiveCounterView(Action<Injector, Action<int>> request, Func<int, string> describe) : View
{
    const int FirstInterval = 3, LongestInterval = 1800;

    int timeToUpdate = FirstInterval, nextRequest;

    [Inject] public Context Context { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;

    public required Label Number { get; init; }
    public required LocalizedText Text { get; init; }

    [PostConstruct]
    public void Init()
    {
        Object.Alpha = 0;
        Request();
    }

    /// <summary>The player cares: the number is asked for now, and often again.</summary>
    public void ResetTimer()
    {
        timeToUpdate = FirstInterval;
        Request();
    }

    protected override void OnDestroyed()
    {
        Timer?.ClearTimeout(nextRequest);
        base.OnDestroyed();
    }

    void Request()
    {
        request(Context.Injector, Show);
        Timer.ClearTimeout(nextRequest);
        nextRequest = Timer.SetTimeout(Request, timeToUpdate * 1000);
        timeToUpdate = Math.Min(timeToUpdate + 1, LongestInterval);
    }

    void Show(int count)
    {
        if (IsDestroyed) return;
        Number.Text = MyUtils.NumberToPoints(count);
        Text.Text = () => describe(count);
        Object.FadeTo(1, 0.5f);
    }
}

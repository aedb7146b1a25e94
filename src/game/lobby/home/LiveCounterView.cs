using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>
/// Shows a number from the server, such as the online players, and updates it after 3 seconds, then after 4, 5 and so on.
/// </summary>
/// <param name="request">Requests the number.</param>
/// <param name="describe">Returns the text for the number.</param>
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

    /// <summary>Updates the number now, and frequently again. Called when the player clicks on it.</summary>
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

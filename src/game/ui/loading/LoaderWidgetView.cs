using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

/// <summary>Two balls that circle each other while the game waits for an answer. Meanwhile the player can't go back.</summary>
public sealed class LoaderWidgetView : View, IFrameUpdated
{
    const float TurnsPerSecond = 0.8f, Reach = 26;

    /// <summary>After this many milliseconds the sign disappears, even if there is no answer.</summary>
    const int Longest = 11000;

    float turn;
    int timerId;

    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public ILoaderPanelLauncher Loader { get; set; } = null!;
    [Inject] public ISceneController SceneController { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;

    public required DisplayObject BallA { get; init; }
    public required DisplayObject BallB { get; init; }

    [PostConstruct]
    public void Init()
    {
        Listen(Loader.Changed, () =>
        {
            if (Loader.IsShown) Show();
            else Hide();
        });
        Listen(SceneController.Leaving, Loader.Hide);
    }

    void Show()
    {
        if (!Object.IsActive) Object.Alpha = 0;
        Object.IsActive = true;
        Object.FadeTo(1, Motion.Short);
        Timer.ClearTimeout(timerId);
        timerId = Timer.SetTimeout(Loader.Hide, Longest);
        PanelLoader.DisableBackButton(this);
    }

    void Hide()
    {
        Object.IsActive = false;
        Timer.ClearTimeout(timerId);
        PanelLoader.EnableBackButton(this);
    }

    void IFrameUpdated.OnFrame(float seconds)
    {
        turn = (turn + seconds * TurnsPerSecond) % 1;
        Place(BallA, turn);
        Place(BallB, turn + 0.5f);
    }

    // The balls move on a circle seen from the side. The nearer one is larger and in front.
    static void Place(DisplayObject ball, float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        ball.X = cos * Reach;
        ball.Scale = 1 + sin * 0.28f;
        ball.Depth = ball.Scale > 1 ? 2 : 1;
    }
}

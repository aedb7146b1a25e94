using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

/// <summary>
/// Blurs every camera but those that draw what is to stay sharp. The last request decides; each request's callback runs
/// once, when the screen is as blurred or as sharp as it will be.
/// </summary>
public sealed class BlurManagerView : View, IFrameUpdated
{
    const float FullBlur = 7, SecondsIn = 0.16f, SecondsOut = 0.1f;

    List<Action> waiting = [];
    bool isWanted, isSettled = true;
    float share;

    [Inject] public Dispatcher Dispatcher { get; set; } = null!;

    /// <summary>Keeps clicks from what is blurred.</summary>
    public required DisplayObject Blocker { get; init; }

    public void BlurOn(Action? callback) => Request(true, callback);

    public void BlurOff(Action? callback) => Request(false, callback);

    void Request(bool on, Action? callback)
    {
        isWanted = on;
        isSettled = false;
        Blocker.IsActive = on;
        if (callback != null) waiting.Add(callback);
    }

    void IFrameUpdated.OnFrame(float seconds)
    {
        if (isSettled) return;
        share = isWanted ? Math.Min(1, share + seconds / SecondsIn) : Math.Max(0, share - seconds / SecondsOut);
        foreach (var camera in Stage.Root.GetInTree<Camera>())
            if ((camera.Layers & 1u << LayerHelper.NON_BLUR) == 0) camera.Blur = share * FullBlur;
        if (share != (isWanted ? 1 : 0)) return;

        isSettled = true;
        var due = waiting;
        waiting = [];
        foreach (var callback in due) Stage.Guard(callback);
        if (!isWanted) Dispatcher.Dispatch(CoreEvents.BLUR_OFF_FINISHED);
    }
}

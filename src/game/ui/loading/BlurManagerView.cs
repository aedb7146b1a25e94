/*
 * Moves the blur of the cameras frame by frame towards what BlurManager asks for. A change
 * unsettles the manager; OnFrame then shifts share towards 1 or 0 and finally calls Settle, after
 * which frames return at once.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

/// <summary>Blurs all cameras except those that draw the layer <c>LayerHelper.NON_BLUR</c>.</summary>
public sealed class BlurManagerView : View, IFrameUpdated
{
    const float FullBlur = 7, SecondsIn = 0.16f, SecondsOut = 0.1f;

    float share;

    [Inject] public BlurManager Blur { get; set; } = null!;
    [Inject] public ISceneController SceneController { get; set; } = null!;

    /// <summary>Darkens the blurred scene and blocks its clicks.</summary>
    public required DisplayObject Blocker { get; init; }

    [PostConstruct]
    public void Init()
    {
        Listen(Blur.Changed, () =>
        {
            Blocker.IsActive = true;
            Blocker.Get<TouchArea>()!.IsEnabled = Blur.IsOn;
        });
        Listen(SceneController.Leaving, Blur.BlurOff);
    }

    void IFrameUpdated.OnFrame(float seconds)
    {
        if (Blur.IsSettled) return;
        // Starts from the present share, so a reversal halfway doesn't jump. From 0.5 the way back
        // takes 0.05 seconds.
        share = Blur.IsOn ? Math.Min(1, share + seconds / SecondsIn) : Math.Max(0, share - seconds / SecondsOut);
        Blocker.IsActive = Blur.IsOn || share > 0;
        Blocker.Alpha = share;
        foreach (var camera in Stage.Root.GetInTree<Camera>())
            if ((camera.Layers & 1u << LayerHelper.NON_BLUR) == 0) camera.Blur = share * FullBlur;
        // The exact comparison works because Min and Max end on exactly 1 or 0.
        if (share == (Blur.IsOn ? 1 : 0)) Blur.Settle();
    }
}

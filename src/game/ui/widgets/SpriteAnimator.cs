using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>
/// Shows a sprite's frames in turn: the prefix with 01, 02, 03 … in two digits, or as many as the last one needs.
/// </summary>
public sealed class SpriteAnimator(string spriteNamePrefix, int totalFrames) : Component, IFrameUpdated
{
    string initialSprite = "";
    float seconds, passed;

    public int AnimationMillis { get; init; } = 1000;
    public bool Loop { get; init; }
    public bool IsAnimating { get; private set; }

    Sprite? Sprite => Object.Get<Sprite>();

    /// <summary>Starts a run, unless one is under way.</summary>
    public void Animate(int milliseconds = 0)
    {
        if (IsAnimating || Sprite is not { } sprite) return;
        initialSprite = sprite.Name;
        seconds = (milliseconds > 0 ? milliseconds : AnimationMillis) / 1000f;
        passed = 0;
        IsAnimating = true;
    }

    public void StopAndReset()
    {
        if (!IsAnimating) return;
        IsAnimating = false;
        Sprite!.Name = initialSprite;
    }

    void IFrameUpdated.OnFrame(float frameSeconds)
    {
        if (!IsAnimating) return;
        passed += frameSeconds;
        if (passed >= seconds && !Loop)
        {
            StopAndReset();
            return;
        }
        int frame = 1 + (int)(passed % seconds / seconds * totalFrames);
        Sprite!.Name = spriteNamePrefix + frame.ToString("D" + Math.Max(2, totalFrames.ToString().Length));
    }
}

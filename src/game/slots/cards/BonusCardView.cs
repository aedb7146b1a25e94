using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>A card that lies face down until the player turns it, or until all cards are shown.</summary>
public sealed class BonusCardView : View, IFrameUpdated
{
    const int ChosenDepth = 50;
    const float FullSpeed = 900, SlowingTime = 2.15f, ChosenScale = 1.75f;

    // In degrees. At 180, the face is in front.
    float angle;
    bool isTurning;
    DisplayObject? shownFace;

    [Inject] public IFXManager FxManager { get; set; } = null!;

    /// <summary>The part that turns, while the touch area stays in place.</summary>
    public required DisplayObject Body { get; init; }

    public required DisplayObject Back { get; init; }
    public required DisplayObject Front { get; init; }

    /// <summary>The light behind the prize. <see cref="Sparks"/> are drawn around it.</summary>
    public required DisplayObject Shine { get; init; }
    public required DisplayObject Sparks { get; init; }

    public void Reset()
    {
        isTurning = false;
        shownFace?.Destroy();
        shownFace = null;
        Shine.IsActive = Sparks.IsActive = false;
        Object.Depth = 0;
        Object.Scale = Object.Alpha = 1;
        Turn(0);
    }

    /// <summary>Enlarges the card and keeps it turning until its prize is known.</summary>
    public void Choose()
    {
        isTurning = true;
        Object.Depth = ChosenDepth;
        Object.ScaleTo(ChosenScale, Motion.Long, Ease.OutBack);
    }

    /// <summary>Slows the card down until it stops with its face in front.</summary>
    public void ShowPrize(BonusCardFace face, Action shown)
    {
        isTurning = false;
        shownFace = Front.Add(BonusCardLayout.BuildFace(face));
        // The distance that it takes to slow down, extended until the face is in front.
        float from = angle, way = FullSpeed * SlowingTime / 3;
        way += (180 - (from + way) % 360 + 360) % 360;
        Body.Animate(SlowingTime, share => Turn(from + way * share), Ease.OutCubic).Finished = () =>
        {
            Shine.IsActive = Sparks.IsActive = true;
            Shine.Alpha = 0;
            Shine.FadeTo(1, Motion.Long);
            FxManager.Play(FXConst.LEVEL_UP_AFTER_MATCH, 1);
            shown();
        };
    }

    /// <summary>Makes the chosen card smaller, so that the other cards can be seen.</summary>
    public void StepBack()
    {
        Object.ScaleTo(1.12f, Motion.Long, Ease.InOut);
        Shine.FadeTo(0.3f, Motion.Long);
    }

    /// <summary>Turns over a card that the player didn't choose, to show its prize.</summary>
    public void ShowLost(BonusCardFace face)
    {
        shownFace = Front.Add(BonusCardLayout.BuildFace(face));
        Body.Animate(Motion.Long, share => Turn(180 * share), Ease.InOut);
        Object.FadeTo(0.75f, Motion.Long);
    }

    void IFrameUpdated.OnFrame(float seconds)
    {
        if (isTurning) Turn(angle + FullSpeed * seconds);
    }

    void Turn(float to)
    {
        if ((int)(angle / 360) != (int)(to / 360) && to > 0) FxManager.Play(FXMiniSlots.CARD_TURN, 1);
        angle = to;
        float width = -MathF.Cos(angle * MathF.PI / 180);
        bool isFrontSeen = width > 0 && shownFace != null;
        (Front.IsActive, Back.IsActive) = (isFrontSeen, !isFrontSeen);
        Body.ScaleX = Math.Max(0.02f, Math.Abs(width));
    }
}

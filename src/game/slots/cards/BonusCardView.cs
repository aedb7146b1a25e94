using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>A card that lies face down until the player turns it, or until all are turned over.</summary>
public sealed class BonusCardView : View, IFrameUpdated
{
    const int ChosenDepth = 50;
    const float FullSpeed = 900, SlowingTime = 2.15f, ChosenScale = 1.75f;

    // In degrees: at 180 the face is in front.
    float angle;
    bool isTurning;
    DisplayObject? shownFace;

    [Inject] public IFXManager FxManager { get; set; } = null!;

    /// <summary>What turns, while the card's place stays.</summary>
    public required DisplayObject Body { get; init; }

    public required DisplayObject Back { get; init; }
    public required DisplayObject Front { get; init; }

    /// <summary>What shines behind and around the prize.</summary>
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

    /// <summary>The card comes forward and turns until it is known what it holds.</summary>
    public void Choose()
    {
        isTurning = true;
        Object.Depth = ChosenDepth;
        Object.ScaleTo(ChosenScale, Motion.Long, Ease.OutBack);
    }

    /// <summary>The turning card slows down and stops with its face in front.</summary>
    public void ShowPrize(BonusCardFace face, Action shown)
    {
        isTurning = false;
        shownFace = Front.Add(BonusCardLayout.BuildFace(face));
        // As far as it rolls on at the speed that it has, and on to the next time that the face is in front.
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

    /// <summary>Makes room for the others.</summary>
    public void StepBack()
    {
        Object.ScaleTo(1.12f, Motion.Long, Ease.InOut);
        Shine.FadeTo(0.3f, Motion.Long);
    }

    /// <summary>The card is turned over to show what it would have held.</summary>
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

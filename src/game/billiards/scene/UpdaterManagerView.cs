using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Billiards;

/// <summary>Defines the order of each fixed step: first the match is updated, then the views.</summary>
public sealed class UpdaterManagerView : View, IFixedStepped
{
    [Inject] public GameLoop GameLoop { get; set; } = null!;

    public required IReadOnlyList<BallView> Balls { get; init; }
    public required IReadOnlyList<AvatarView> Avatars { get; init; }
    public required CaramboleDisplayView CaramboleDisplayView { get; init; }
    public required FrenchDisplayView FrenchDisplayView { get; init; }
    public required BallOnHandView BallOnHand { get; init; }
    public required ShotGuideView ShotGuide { get; init; }
    public required StickView Stick { get; init; }
    public required SpinSelectorView SpinSelector { get; init; }

    void IFixedStepped.OnFixedStep()
    {
        GameLoop.OnFixedStep();
        foreach (var ball in Balls) ball.FixedUpdateMe();
        foreach (var avatar in Avatars) avatar.RenderTimer();
        if (CaramboleDisplayView.IsShown) CaramboleDisplayView.FixedUpdateMe();
        if (FrenchDisplayView.IsShown) FrenchDisplayView.FixedUpdateMe();
        BallOnHand.FixedUpdateMe();
        // The cue comes first, so that the guide follows its new aim.
        Stick.FixedUpdateMe();
        ShotGuide.FixedUpdateMe();
        SpinSelector.FixedUpdateMe();
    }
}

/*
 * Holds the views of the match scene and offers them to the turns through ITableScene, which
 * exposes only narrow interfaces. MatchLayout sets the views when it builds the scene, and
 * CreateContext hands this object to the table's context.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Equipment;

namespace Zorvanta.Game.Billiards;

/// <summary>The root of the match scene. Gives the turns access to the controls that they show and move.</summary>
public sealed class GameStrange : ContextView, ITableScene
{
    /// <summary>
    /// Required, so a scene that leaves out one of these views doesn't compile.
    /// </summary>
    public required StickView UiStickWidget { get; init; }
    public required UiSpinContainerView UiSpin { get; init; }
    public required UiShotContainerView UiPower { get; init; }
    public required ShotGuideView GuidesContainer { get; init; }
    public required BallOnHandView BallOnHand { get; init; }
    public required NotificationView Notification { get; init; }

    /// <summary>
    /// Explicit members, reachable only through ITableScene; code that holds the class itself uses
    /// the concrete views above.
    /// </summary>
    float ITableScene.TableWidth => TableMeasures.Width;
    IStick ITableScene.Stick => UiStickWidget;
    IShotControl ITableScene.ShotGuide => GuidesContainer;
    IShotControl ITableScene.SpinButton => UiSpin;
    IShotControl ITableScene.PowerBar => UiPower;
    IBallOnHand ITableScene.BallOnHand => BallOnHand;

    void ITableScene.PrintMessage(string text) => Notification.PrintMessage(text);

    protected override Context CreateContext(Context? root) => new TableContext(root!, this);
}

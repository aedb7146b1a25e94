using SkiaSharp;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>
/// Keeps the second click of a double click from a button that it would press again, or that has come in the place of the one
/// pressed: it would undo the first, or repeat it.
/// </summary>
public sealed class ProtectDoubleClickView : Component
{
    /// <summary>Seconds.</summary>
    const double Pause = 0.5;

    /// <summary>How far the mouse may move between the two clicks, in UI units.</summary>
    const float SamePlace = 8;

    protected override void OnCreated()
    {
        var area = Object.Get<TouchArea>()!;
        area.MayClick = () =>
        {
            var (last, place, time) = Stage.Input.LastClick;
            return Stage.Time - time >= Pause
                || last != area && SKPoint.Distance(place, Stage.Input.Pointer) > SamePlace;
        };
    }
}

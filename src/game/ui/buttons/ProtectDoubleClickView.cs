using SkiaSharp;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>
/// Makes a button ignore the second click of a double click. It would press the same button again, or another one that has
/// appeared in its place, and so repeat or undo the first click.
/// </summary>
public sealed class ProtectDoubleClickView : Component
{
    /// <summary>The time between two clicks, in seconds, below which they count as a double click.</summary>
    public const float Pause = 0.5f;

    /// <summary>How far the mouse may move between the two clicks, in UI units.</summary>
    const float SamePlace = 8;

    double created;

    /// <summary>
    /// The button appears without the player's doing, as with a challenge: a click right after that was meant for what stood
    /// there before.
    /// </summary>
    public bool IsUnasked { get; init; }

    protected override void OnCreated()
    {
        created = Stage.Time;
        var area = Object.Get<TouchArea>()!;
        area.MayClick = () =>
        {
            if (IsUnasked && Stage.Time - created < Pause) return false;
            var (last, place, time) = Stage.Input.LastClick;
            return Stage.Time - time >= Pause
                || last != area && SKPoint.Distance(place, Stage.Input.Pointer) > SamePlace;
        };
    }
}

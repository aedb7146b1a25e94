using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Challenges;

/// <summary>Venues side by side. The chosen one moves to a corner, and the others disappear.</summary>
/// <param name="venues">The buttons of the venues.</param>
public sealed class ChallengeVenuesView(IReadOnlyList<DisplayObject> venues, SKPoint corner) : Component
{
    readonly SKPoint[] places = [.. venues.Select(venue => new SKPoint(venue.X, venue.Y))];

    /// <param name="chosen">Null shows all of them again.</param>
    public void Select(DisplayObject? chosen)
    {
        foreach (var (index, venue) in venues.Index())
        {
            bool isSeen = chosen == null || chosen == venue;
            var place = chosen == venue ? corner : places[index];
            venue.IsActive = true;
            venue.MoveTo(place.X, place.Y, Motion.Long, Ease.InOutCubic);
            venue.FadeTo(isSeen ? 1 : 0, Motion.Short).Finished = () => venue.IsActive = isSeen;
        }
    }
}
